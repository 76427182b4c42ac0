/// <summary>Writes what something asks for.</summary>
public static class NeedText
{
    /// <summary>Red while there is not enough.</summary>
    public static string Mark(string text, bool isEnough) => isEnough ? text : $"<color=red>{text}</color>";

    /// <summary>What there is and what it takes, as "3/5": the first number is red while it is too little.</summary>
    public static string Count(long have, long need) => $"{Mark($"{have:#,0}", have >= need)}/{need:#,0}";

    /// <summary>The same for the level of the own character.</summary>
    public static string MarkLevel(string text, int level) => Mark(text, PlayerController.inst is not { playerStatus: { } status } || status.level >= level);

    /// <summary>Red where the own character is too young to wear it, or of another job.</summary>
    public static string MarkWearer(string text, ItemElement? item) => Mark(text, item is not { isForOwnCharacter: false });

    /// <summary>The reason for that colour, to stand below a question; empty where nothing is red.</summary>
    public static string WearerNote(ItemElement? item) => item is { isForOwnCharacter: false } ? $"\n\n{StringTable.CannotBeWorn}" : "";
}
