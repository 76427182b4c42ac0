/// <summary>Functions for settings, web pages and schedules that all features use.</summary>
public partial class CommonUtil : CommonApiBase;
