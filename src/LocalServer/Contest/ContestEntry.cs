namespace LocalServer;

/// <summary>Appearance with which a character entered a costume contest.</summary>
public sealed class ContestEntry : NumberedRecord
{
    public int Contest;

    /// <summary>ID of the entry within its contest.</summary>
    public int Number;
    public int Character;

    /// <summary>Name of the character, stored in case it is deleted later.</summary>
    public string Name = "";
    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>Item IDs of gear and costume, by body part.</summary>
    public int[] Equipment = [], Costume = [];

    /// <summary>Likes: IDs of the accounts that gave them, each with the character that was played.</summary>
    public Dictionary<long, int> Votes = [];

    /// <summary>Whether the entry has received the prize for its rank.</summary>
    public bool IsRewarded;
}
