/// <summary>
/// Checks how the device's locale selects the game's languages, which code stands for each
/// language, and how lists of codes restrict content. ForeignDevice replaces the static Device.Main
/// to simulate a player's device, and Dispose puts a plain device back so that later tests do not
/// inherit the locale.
/// </summary>
public class LanguageTests : GameTest
{
    sealed class ForeignDevice(string locale) : Device
    {
        public override string Locale => locale;
    }

    public override void Dispose()
    {
        Device.Main = new();
        base.Dispose();
    }

    /// <summary>
    /// Texts and system texts can differ: Vietnamese and Hindi get their own texts but English
    /// system texts. Chinese depends on region or script, so "zh" alone falls back to English, as
    /// do unsupported and malformed locales.
    /// </summary>
    [Theory]
    [InlineData("de-AT", LanguageType.German, LanguageType.German)]
    [InlineData("vi", LanguageType.Vietnamese, LanguageType.English)]
    [InlineData("hi-IN", LanguageType.Hindi, LanguageType.English)]
    [InlineData("it-IT", LanguageType.English, LanguageType.English)]
    [InlineData("zh-CN", LanguageType.Chinese, LanguageType.Chinese)]
    [InlineData("zh-HK", LanguageType.Taiwanese, LanguageType.Taiwanese)]
    [InlineData("zh-Hant-US", LanguageType.Taiwanese, LanguageType.Taiwanese)]
    [InlineData("zh", LanguageType.English, LanguageType.English)]
    [InlineData("not a language", LanguageType.English, LanguageType.English)]
    public void DeviceLanguageDeterminesGameLanguage(string locale, LanguageType texts, LanguageType systemTexts)
    {
        Device.Main = new ForeignDevice(locale);
        Assert.Equal(texts, CommonUtilBase.GetDeviceLanguage());
        Assert.Equal(systemTexts, CommonUtilBase.GetTerminalLocale());
    }

    [Fact]
    public void EachLanguageHasItsCodes()
    {
        // The position in this text is the numeric value of the language, so reordering the enum
        // breaks the test. These are the game's own codes, such as jp and kr, not ISO ones.
        Assert.Equal("jp kr ch en tw th fr de pt ru es hi en ar id vn en",
            string.Join(' ', Enumerable.Range(0, 17).Select(n => CommonUtilBase.GetLocaleCode((LanguageType)n))));
        Assert.Equal("jp kr ch en tw en en en en en en en en en en en en",
            string.Join(' ', Enumerable.Range(0, 17).Select(n => CommonUtilBase.GetLocaleCodeCompress((LanguageType)n))));
        Assert.Equal("Bengali", CommonUtilBase.GetUILanguageName(LanguageType.Bengali));
        // A value without a name is shown as its number.
        Assert.Equal("99", CommonUtilBase.GetUILanguageName((LanguageType)99));
    }

    /// <summary>
    /// A list given as text is compared without regard to case or spaces. Bengali passes through
    /// "EN", because it has no code of its own. A missing list or one without entries permits the
    /// language.
    /// </summary>
    [Theory]
    [InlineData("JP, EN", LanguageType.Bengali, true)]
    [InlineData("jp,kr", LanguageType.English, false)]
    [InlineData(",,", LanguageType.English, true)]
    [InlineData(null, LanguageType.English, true)]
    public void QuestsAndDungeonsAppearOnlyInTheirListedLanguages(string? list, LanguageType language, bool isPermitted) =>
        Assert.Equal(isPermitted, CommonUtilBase.CheckPermitLocale(language, list));

    /// <summary>
    /// This overload takes codes that are already separated and compares them as they are, so
    /// callers must pass them in lower case.
    /// </summary>
    [Fact]
    public void ParsedLanguageListIsCaseSensitive() =>
        Assert.False(CommonUtilBase.CheckPermitLocale(LanguageType.English, ["EN"]));
}
