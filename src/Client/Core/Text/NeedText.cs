/// <summary>Writes what something asks for.</summary>
public static class NeedText
{
    /// <summary>Red while there is not enough.</summary>
    public static string Mark(string text, bool isEnough) => isEnough ? text : $"<color=red>{text}</color>";

    /// <summary>The same for the level of the own character.</summary>
    public static string MarkLevel(string text, int level) => Mark(text, PlayerController.inst is not { playerStatus: { } status } || status.level >= level);
}
