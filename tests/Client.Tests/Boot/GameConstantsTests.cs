/// <summary>
/// Checks what GameConstants derives from product ids, configured constants and the language. xUnit
/// does not run classes of one collection in parallel, which matters here because the tests write
/// shared tables, the constant cache and StringTable.languageType.
/// </summary>
[Collection("engine")]
public class GameConstantsTests
{
    /// <summary>
    /// The key of a course stands before the last suffix: "com.game_normal300_1" gives "normal300".
    /// An id without underscores is its own key and no course.
    /// </summary>
    [Theory]
    [InlineData("com.game_normal300_1", "normal300", true)]
    [InlineData("com.game_normal300_test", "normal300", true)]
    [InlineData("extraloginbonus", "extraloginbonus", false)]
    public void ProductTypeIsReadFromEndOfProductId(string id, string key, bool isCourse)
    {
        Assert.Equal(key, GameConstants.GetProductIdKeyByProductId(id));
        Assert.Equal(isCourse, GameConstants.IsCourseProductId(id));
    }

    /// <summary>
    /// An entry that is not a number counts as language -1, so "3,x,5" blocks -1 while "3,5" does
    /// not. The entries after it still apply.
    /// </summary>
    [Theory]
    [InlineData("", 3, false)]
    [InlineData("3,x,5", 5, true)]
    [InlineData("3,x,5", -1, true)]
    [InlineData("3,5", -1, false)]
    public void MailTradeIsBlockedForConfiguredLanguages(string languages, int language, bool isBlocked)
    {
        GlobalResources.instance.constData.Fill(["MailTradeBlockLang", languages]);
        Assert.Equal(isBlocked, GameConstants.CheckMailTradeBlockLang(language));
    }

    [Fact]
    public void ConstantsAreCachedUntilCacheIsCleared()
    {
        // An earlier read may have left a value in the cache, which would hide the 7 filled in
        // next.
        GameConstants.ClearConstCache();
        GlobalResources.instance.constData.Fill(["EntranceReturnPointPvp", "1", "7"]);
        Assert.Equal((7, 4.9f), (GameConstants.GetPvPEntranceNo(), GameConstants.playerRunSpeedBase));
        GlobalResources.instance.constData.Fill(["EntranceReturnPointPvp", "1", "8"]);
        Assert.Equal(7, GameConstants.GetPvPEntranceNo());
        GameConstants.ClearConstCache();
        Assert.Equal(8, GameConstants.GetPvPEntranceNo());
        // Keeps the cached 8 from reaching other tests.
        GameConstants.ClearConstCache();
    }

    /// <summary>
    /// Hindi shares group 140 with Taiwanese but gets the English terms.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.Japanese, 120, "JP")]
    [InlineData(LanguageType.Taiwanese, 140, "TW")]
    [InlineData(LanguageType.Hindi, 140, "EN")]
    public void LanguageDeterminesServerGroupAndTermsOfUse(LanguageType language, int group, string terms)
    {
        StringTable.languageType = language;
        Assert.Equal(group, GameConstants.PublicServerInfo.serverGroupNo);
        Assert.EndsWith($"/game_resourses_pub/terms/pc/Win_Terms_{terms}2.xml", GameConstants.GetTermURL(language, language).Item2);
    }
}
