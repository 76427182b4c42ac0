/*
 * Checks the conversion of store and platform codes to the words used by settings and the shop
 * API, and back.
 */
using Morvik;

public class TypeUtilTests
{
    /// <summary>
    /// The store words are not a reversible mapping: AppStore and Dravono share "dravono", which
    /// reads back as AppStore, so that Dravono is lost. Facebook shares the settings prefix of
    /// GooglePlay.
    /// </summary>
    [Theory]
    [InlineData(DistributionCode.GooglePlay, "GooglePlay", "googleplay", DistributionCode.GooglePlay)]
    [InlineData(DistributionCode.AppStore, "AppStore", "dravono", DistributionCode.AppStore)]
    [InlineData(DistributionCode.Dravono, "Dravono", "dravono", DistributionCode.AppStore)]
    [InlineData(DistributionCode.Steam, "Steam", "amazon", DistributionCode.Steam)]
    [InlineData(DistributionCode.Windows, "Windows", "windows", DistributionCode.Windows)]
    [InlineData(DistributionCode.Facebook, "GooglePlay", "", DistributionCode.None)]
    public void DistributionCodesConvertToStoreNames(DistributionCode code, string prefix, string word, DistributionCode read)
    {
        Assert.Equal(prefix, TypeUtil.DistributionCodeForSettingPrefix(code));
        Assert.Equal(word, TypeUtil.DistributionCodeForShopAPI(code));
        Assert.Equal(read, TypeUtil.DistributionCodeForShopAPI(word));
    }

    /// <summary>
    /// The function is overloaded: the inner call turns the code into text and the outer one reads
    /// that text. Unlike the store codes, these four must come back unchanged.
    /// </summary>
    [Theory]
    [InlineData(PlatformCode.Android)]
    [InlineData(PlatformCode.iOS)]
    [InlineData(PlatformCode.PC)]
    [InlineData(PlatformCode.None)]
    public void PlatformCodeSurvivesConversionToText(PlatformCode code) =>
        Assert.Equal(code, TypeUtil.RuntimePlatformForShopAPI(TypeUtil.RuntimePlatformForShopAPI(code)));
}
