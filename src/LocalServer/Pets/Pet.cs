using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A pet. It belongs to an account, and can accompany one of its characters.</summary>
public sealed class Pet
{
    [JsonIgnore] public long Uid;
    [JsonIgnore] public long Account;

    /// <summary>ID of the character that the pet accompanies; 0 for none.</summary>
    [JsonIgnore] public int Taker;

    public int No;
    public int Level = 1;

    /// <summary>Experience towards the next level.</summary>
    public long Exp;
    public bool IsLocked;

    /// <summary>ID of the character whose pet case contains this pet, and the pet's slot there; 0 for none.</summary>
    public int CaseOf, CasePlace;
}
