/// <summary>
/// Shops that TypeUtil translates to and from web API names.
/// </summary>
public enum DistributionCode : short
{
    None,
    GooglePlay,
    AppStore,
    Dravono,
    Steam,
    Facebook,
    Windows,
}
