/// <summary>
/// A distinct type for hair parts; behaviour comes from CharacterPartData.
/// </summary>
public sealed class CharaHairPartData : CharacterPartData;
