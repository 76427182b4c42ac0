/// <summary>
/// An empty class with no table base, so it has no Create.
/// </summary>
public sealed class LoadingImageData;
