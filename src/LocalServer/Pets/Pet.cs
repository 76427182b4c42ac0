using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A pet. It belongs to an account, and one of its characters may have it out.</summary>
public sealed class Pet
{
    [JsonIgnore] public long Uid;
    [JsonIgnore] public long Account;

    /// <summary>The character that has it out; 0 for none.</summary>
    [JsonIgnore] public int Taker;

    public int No;
    public int Level = 1;

    /// <summary>What it has gained within its level.</summary>
    public long Exp;
    public bool IsLocked;

    /// <summary>The character in whose case it lies as a crystal, and its place there; 0 for none.</summary>
    public int CaseOf, CasePlace;
}
