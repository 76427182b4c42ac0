/// <summary>Leads to the next job.</summary>
public sealed partial class JobChangeGuideButton : Component
{
}
