using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A character as it is stored. Save it after a change. Fields that belong to a feature stand beside that feature.</summary>
public sealed partial class Character
{
    [JsonIgnore] public int No;
    [JsonIgnore] public long Account;
    [JsonIgnore] public string Name = "";

    public int Sex, Face, Hair, HairColor, SkinColor;

    /// <summary>HP and SP; null for the most that the character can have.</summary>
    public int? Hp, Sp;

    /// <summary>Whether other players cannot see the character's power.</summary>
    public bool HidesPower;

    public DateTimeOffset LastVisit, BonusEnd;

    /// <summary>Lessons of the game that the character has completed.</summary>
    public HashSet<int> Lessons = [];
}
