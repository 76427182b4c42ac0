/// <summary>The settings, web pages and schedules that every feature asks for.</summary>
public partial class CommonUtil : CommonApiBase;
