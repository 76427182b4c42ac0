/*
 * Translates shop and platform codes into fixed names and back, and sort orders into texts of the
 * string table. Each direction is a switch of its own, so a new code has to be entered in both.
 * Input without a case raises no exception but gets a default: an empty text, None, or the Google
 * Play or Android name in the prefixes.
 */
using static AuctionOrder;
using static StringTable.TableData;

namespace Morvik;

/// <summary>Names of platforms and shops in the web API and in setting files.</summary>
public static class TypeUtil
{
    /// <summary>
    /// The prefix is the name of the enum member, so renaming a member changes it. None and
    /// Facebook get "GooglePlay".
    /// </summary>
    public static string DistributionCodeForSettingPrefix(DistributionCode code) => code switch
    {
        DistributionCode.AppStore or DistributionCode.Dravono or DistributionCode.Steam or DistributionCode.Windows => code.ToString(),
        _ => nameof(DistributionCode.GooglePlay),
    };

    /// <summary>Name of a shop in the web API. For two of the shops, this is not their real name.</summary>
    public static string DistributionCodeForShopAPI(DistributionCode code) => code switch
    {
        DistributionCode.GooglePlay => "googleplay",
        DistributionCode.AppStore or DistributionCode.Dravono => "dravono",
        DistributionCode.Steam => "amazon",
        DistributionCode.Windows => "windows",
        _ => "",
    };

    /// <summary>
    /// Does not fully reverse the method above: Dravono becomes "dravono", which comes back as
    /// AppStore. Upper and lower case matter.
    /// </summary>
    public static DistributionCode DistributionCodeForShopAPI(string code) => code switch
    {
        "googleplay" => DistributionCode.GooglePlay,
        "amazon" => DistributionCode.Steam,
        "dravono" => DistributionCode.AppStore,
        "windows" => DistributionCode.Windows,
        _ => DistributionCode.None,
    };

    public static string RuntimePlatformForShopAPI(PlatformCode code) => code switch
    {
        PlatformCode.Android => "android",
        PlatformCode.iOS => "iphone",
        PlatformCode.PC => "pc",
        _ => "",
    };

    /// <summary>
    /// Reverses the method above for all platforms, since None becomes "" and any unknown text
    /// becomes None.
    /// </summary>
    public static PlatformCode RuntimePlatformForShopAPI(string code) => code switch
    {
        "android" => PlatformCode.Android,
        "iphone" => PlatformCode.iOS,
        "pc" => PlatformCode.PC,
        _ => PlatformCode.None,
    };

    /// <summary>
    /// None also gets "Android".
    /// </summary>
    public static string PlatformFilePrefix(PlatformCode code) =>
        code is PlatformCode.PC or PlatformCode.iOS ? code.ToString() : nameof(PlatformCode.Android);

    /// <summary>
    /// The count goes into the two texts for the display number and is ignored otherwise. The
    /// numbers of the texts follow no order that could be calculated, so each case names its own.
    /// </summary>
    public static string AuctionOrderToName(AuctionOrder type, int targetCount) => type switch
    {
        DisplayNoAsc => StringTable.GetStringTable(StreetStallBuySearchPageUI41, targetCount),
        DisplayNoDesc => StringTable.GetStringTable(StreetStallBuySearchPageUI40, targetCount),
        CategoryAsc => StringTable.GetStringTable(StreetStallBuySearchPageUI33),
        CategoryDesc => StringTable.GetStringTable(StreetStallBuySearchPageUI34),
        ItemNoAsc => StringTable.GetStringTable(StreetStallBuySearchPageUI35),
        ItemNoDesc => StringTable.GetStringTable(StreetStallBuySearchPageUI36),
        PriceAsc => StringTable.GetStringTable(StreetStallBuySearchPageUI4),
        PriceDesc => StringTable.GetStringTable(StreetStallBuySearchPageUI5),
        UnitPriceAsc => StringTable.GetStringTable(StreetStallBuySearchPageUI38),
        UnitPriceDesc => StringTable.GetStringTable(StreetStallBuySearchPageUI39),
        _ => "",
    };
}
