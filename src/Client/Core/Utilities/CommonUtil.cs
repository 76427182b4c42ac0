// The settings, web pages and schedules that every feature asks for.
public partial class CommonUtil : CommonApiBase;
