/// <summary>
/// Adds nothing to CharacterColorData, so its Create returns false too.
/// </summary>
public sealed class CharaHairColorData : CharacterColorData;
