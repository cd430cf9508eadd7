export const activitiesSummaryChartTestIDs = {
  chartView: 'chart-view',
  chartDateHeader: 'chart-date-header',
  timewindowDropdownButton: 'timewindow-dropdown-button',
  dropdownOptionWeek: 'dropdown-option-week',
  dropdownOptionMonth: 'dropdown-option-month',
  plot: 'chart-plot',
  bar: 'chart-bar',
  scale: 'chart-scale',
};
