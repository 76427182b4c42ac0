using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    public int Field;
    public int Channel = 1;
    public Vector3 Position;
    public Vector3 Rotation;

    /// <summary>ID of the character's mount; 0 while it is not riding.</summary>
    public int Mount;

    /// <summary>Map and entrance that the player has set as the character's home point.</summary>
    public int HomeField, HomeEntrance;

    /// <summary>
    /// Last town that the character was in, and the entrance at which it left the town. The character returns there after dying.
    /// </summary>
    public int Town, TownEntrance;

    /// <summary>
    /// Player object of the character in its current or previous map; null if the character has not been played since the server started.
    /// </summary>
    [JsonIgnore] public Player? Last;

    /// <summary>
    /// Returns a copy of the character that is in no map, for calculating its strength without the limits that some maps set. The copy must
    /// not be changed or saved.
    /// </summary>
    public Character OutsideOfFields()
    {
        var same = (Character)MemberwiseClone();
        same.Field = 0;
        return same;
    }
}
