/// <summary>Lets the character hunt by itself.</summary>
public sealed class AutoHuntButton : AutoButton;
