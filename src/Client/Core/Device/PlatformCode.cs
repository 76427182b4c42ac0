/// <summary>
/// Platforms that TypeUtil translates to and from web API names.
/// </summary>
public enum PlatformCode : byte
{
    None,
    Android,
    iOS,
    PC,
}
