/// <summary>Formats required amounts and levels. They are red if the player does not have enough.</summary>
public static class NeedText
{
    /// <summary>Colours a text red if the requirement is not met.</summary>
    public static string Mark(string text, bool isEnough) => isEnough ? text : $"<color=red>{text}</color>";

    /// <summary>Available and required amount, as "3/5". The available amount is red if it is too low.</summary>
    public static string Count(long have, long need) => $"{Mark($"{have:#,0}", have >= need)}/{need:#,0}";

    /// <summary>Colours a text red if the level of the player's own character is too low.</summary>
    public static string MarkLevel(string text, int level) => Mark(text, PlayerController.inst is not { playerStatus: { } status } || status.level >= level);

    /// <summary>Colours a text red if the player's own character cannot wear the item because of its level or job.</summary>
    public static string MarkWearer(string text, ItemElement? item) => Mark(text, item is not { isForOwnCharacter: false });

    /// <summary>
    /// Note that is added to a confirmation question. It explains why the item's name is red; it is empty if the character can wear the
    /// item.
    /// </summary>
    public static string WearerNote(ItemElement? item) => item is { isForOwnCharacter: false } ? $"\n\n{StringTable.CannotBeWorn}" : "";
}
