using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    public int Field;
    public int Channel = 1;
    public Vector3 Position;
    public Vector3 Rotation;

    /// <summary>Number of the character's mount; 0 while it walks.</summary>
    public int Mount;

    /// <summary>Field and entrance that the player has chosen as the character's home.</summary>
    public int HomeField, HomeEntrance;

    /// <summary>Last town that the character was in, and the entrance by which it left. It wakes up there after a fall.</summary>
    public int Town, TownEntrance;

    /// <summary>The character's player in the current or last field; null if it has not been played since the server started.</summary>
    [JsonIgnore] public Player? Last;

    /// <summary>
    /// A copy of the character on which no field has any influence, for calculating its real strength. Never change or save it.
    /// </summary>
    public Character OutsideOfFields()
    {
        var same = (Character)MemberwiseClone();
        same.Field = 0;
        return same;
    }
}
