/// <summary>Lets the character follow its quests by itself.</summary>
public sealed class AutoGuideButton : AutoButton;
