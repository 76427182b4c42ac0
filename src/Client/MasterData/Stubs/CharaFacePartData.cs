/// <summary>
/// Adds nothing to CharacterPartData, whose Create returns false.
/// </summary>
public sealed class CharaFacePartData : CharacterPartData;
