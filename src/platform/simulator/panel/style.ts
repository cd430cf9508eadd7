export const style = `
  #desk { position: fixed; inset: 0; display: flex; background: #edebe7; color: #161616;
    font: 13px/1.45 system-ui, sans-serif; }
  #desk main { flex: 1; display: grid; place-items: center; min-width: 0; }
  #desk .phone { width: 402px; height: min(874px, 100vh - 48px); padding: 10px; border-radius: 46px;
    background: #161616; box-shadow: 0 24px 60px rgb(0 0 0 / 25%); }
  #desk iframe { width: 100%; height: 100%; border: 0; clip-path: inset(0 round 36px); }
  #desk aside { width: 400px; overflow-y: auto; padding: 20px; background: #f8f7f5; border-left: 1px solid #dcd9d3;
    box-sizing: border-box; }
  #desk section { margin-bottom: 24px; }
  #desk h2 { margin: 0 0 8px; font-size: 13px; font-weight: 650; }
  #desk p { margin: 6px 0; color: #6b675f; }
  #desk .row { display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 36px; }
  #desk .row > span::first-letter { text-transform: uppercase; }
  #desk .row > span { display: inline-block; }
  #desk .time { color: #161616; font-variant-numeric: tabular-nums; }
  #desk button, #desk select, #desk input:not([type=checkbox]) { font: inherit; color: inherit; background: #fff;
    border: 1px solid #dcd9d3; border-radius: 8px; padding: 5px 10px; }
  #desk button { cursor: pointer; }
  #desk button:hover:not(:disabled) { border-color: #161616; }
  #desk button:disabled { opacity: .5; cursor: default; }
  #desk button[aria-pressed=true] { background: #161616; border-color: #161616; color: #fff; }
  #desk :focus-visible { outline: 2px solid #1a9f8d; outline-offset: 1px; }
  #desk input:not([type=checkbox]) { width: 100%; box-sizing: border-box; }
  #desk input[type=checkbox] { width: 16px; height: 16px; accent-color: #1a9f8d; }
  #desk .buttons { display: flex; flex-wrap: wrap; gap: 6px; margin: 8px 0; }
  #desk .choice { display: flex; }
  #desk .choice button { border-radius: 0; margin-left: -1px; }
  #desk .choice button:first-child { border-radius: 8px 0 0 8px; }
  #desk .choice button:last-child { border-radius: 0 8px 8px 0; }
  #desk .accounts { display: grid; grid-template-columns: 1fr 1fr; gap: 6px; max-height: 180px; overflow-y: auto; }
  #desk .accounts button { text-align: left; }
  #desk small { color: #6b675f; font-size: 12px; }
  #desk .calls { margin: 0; padding: 0; list-style: none; max-height: 320px; overflow-y: auto; }
  #desk .calls li { padding: 4px 0; border-bottom: 1px solid #eceae5; white-space: nowrap; overflow: hidden;
    text-overflow: ellipsis; }
  #desk .cues { max-height: 180px; }
  #desk .cues li { white-space: normal; }
  #desk input[type=range] { width: 210px; padding: 0; accent-color: #1a9f8d; }
  #desk .card { margin: 6px 0; padding: 10px 14px; border-radius: 18px; background: #22262b; color: #fff;
    font-variant-numeric: tabular-nums; }
  #desk .card small { display: block; color: #b9bec6; white-space: nowrap; }
  #desk .card strong { font-size: 22px; }
  #desk .card progress { width: 100%; }
  #desk .reset { width: 100%; }
  @media (max-width: 899px) {
    #desk aside { display: none; }
    #desk .phone { width: 100%; height: 100%; padding: 0; border-radius: 0; }
    #desk iframe { clip-path: none; }
  }
`;
