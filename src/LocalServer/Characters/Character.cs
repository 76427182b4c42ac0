using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>
/// A character as it is stored. It has to be saved after each change. Data that belongs to a feature is declared beside that feature.
/// </summary>
public sealed partial class Character
{
    [JsonIgnore] public int No;
    [JsonIgnore] public long Account;
    [JsonIgnore] public string Name = "";

    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>Current HP and SP; null means the character's maximum.</summary>
    public int? Hp, Sp;

    /// <summary>Whether the character's combat power is hidden from other players.</summary>
    public bool HidesPower;

    public DateTimeOffset LastVisit, BonusEnd;

    /// <summary>IDs of the tutorial lessons that the character has completed.</summary>
    public HashSet<int> Lessons = [];
}
