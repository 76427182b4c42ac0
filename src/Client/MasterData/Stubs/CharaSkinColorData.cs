/// <summary>
/// A distinct type for skin colours; behaviour comes from CharacterColorData.
/// </summary>
public sealed class CharaSkinColorData : CharacterColorData;
