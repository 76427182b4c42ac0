/// <summary>Lets the character play by itself.</summary>
public abstract partial class AutoButton : Component
{
}
