/// <summary>A button of the control pad that uses what lies in a slot of the bar.</summary>
public sealed partial class SkillTouchButton : Component
{
}
