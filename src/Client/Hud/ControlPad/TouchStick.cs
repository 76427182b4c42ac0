/// <summary>The stick under the player's thumb.</summary>
public sealed partial class TouchStick : Component
{
}
