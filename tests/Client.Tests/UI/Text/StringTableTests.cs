/*
 * Checks how text keys are found, how texts are looked up and formatted, and what depends on the
 * chosen language. Texts and language are static in StringTable, so each test sets the entries or
 * the language it relies on. The shared collection keeps these tests from running at the same time
 * as others that use it.
 */
using System.Globalization;

[Collection("engine")]
public class StringTableTests
{
    /// <summary>
    /// Names must match exactly, including case and spaces, and a number is not accepted as a name.
    /// A name that is not found gives 8775, the value of NONE_DATA. The key with the wide letter
    /// U+FF22 is separate from the one with an ordinary B.
    /// </summary>
    [Theory]
    [InlineData("Empty", 0)]
    [InlineData("CloseUI1", 1)]
    [InlineData("OkUI1", 172)]
    [InlineData("MigrationUI1", 4253)]
    [InlineData("SystemUI42", 6309)]
    [InlineData("PaidShopUI_Category30", 7326)]
    [InlineData("SortName1", 7616)]
    [InlineData("\uFF22lacksmithFunctionLimitUI1", 8269)]
    [InlineData("BlacksmithFunctionLimitUI1", 8278)]
    [InlineData("TechnicalBattleNotify1", 8774)]
    [InlineData("NONE_DATA", 8775)]
    [InlineData("closeui1", 8775)]
    [InlineData(" CloseUI1", 8775)]
    [InlineData("SafeButteryModeUI1", 8775)]
    [InlineData("4240", 8775)]
    public void TextKeysAreFoundByExactName(string name, int value) => Assert.Equal(value, (int)StringTable.GetDefined(name));

    [Fact]
    public void TextKeysKeepTheirNumbers()
    {
        var keys = Enum.GetValues<StringTable.TableData>();
        // The numbers 0 to 8775 without the 16 in the gap from 4237 to 4252 make 8776 - 16 = 8760
        // keys.
        Assert.Equal(8760, keys.Length);
        Assert.DoesNotContain(keys, key => (int)key is >= 4237 and <= 4252);
    }

    [Fact]
    public void MissingTextUsesFallbackOrEmptyText()
    {
        // Texts loaded by other tests could hide that a text is missing.
        StringTable.WordingDataDictionary.Clear();
        Assert.Equal("", StringTable.GetStringTable(StringTable.TableData.CloseUI1));
        Assert.Equal("", StringTable.GetStringTable(StringTable.TableData.CloseUI1, 12));
        Assert.Equal("", StringTable.GetStringTable("NoSuchText"));

        StringTable.SetStringTable(StringTable.TableData.CloseUI1, "");
        StringTable.SetStringTable(StringTable.TableData.BackUI1, "Back {0}");
        // An empty text counts as missing. A second key is a fallback and leaves {0} in place,
        // while a number is put into the text.
        Assert.Equal("Back {0}", StringTable.GetStringTable(StringTable.TableData.CloseUI1, StringTable.TableData.BackUI1));
        Assert.Equal("Back {0}", StringTable.StringTableGetValue("BackUI1"));
        Assert.Equal("Back 12", StringTable.GetStringTable(StringTable.TableData.BackUI1, 12));
    }

    [Fact]
    public void TextFormatErrorNamesItsKey()
    {
        // The text asks for a second argument but gets just one, so formatting fails.
        StringTable.SetStringTable(StringTable.TableData.EnterUI1, "{1}");
        var error = Assert.Throws<FormatException>(() => StringTable.GetStringTable(StringTable.TableData.EnterUI1, 12));
        Assert.Contains("EnterUI1", error.Message);
    }

    /// <summary>
    /// Archive and culture are chosen separately: Korean has its own archive but the English
    /// culture. Bengali and undefined values use English for both.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.Japanese, "JapaneseLanguage.zip", "ja-JP")]
    [InlineData(LanguageType.Korean, "KoreanLanguage.zip", "en-US")]
    [InlineData(LanguageType.Bengali, "EnglishLanguage.zip", "en-US")]
    [InlineData(LanguageType.Vietnamese, "VietnameseLanguage.zip", "en-US")]
    [InlineData((LanguageType)16, "EnglishLanguage.zip", "en-US")]
    [InlineData((LanguageType)(-1), "EnglishLanguage.zip", "en-US")]
    public void LanguageDeterminesTextArchiveAndCulture(LanguageType language, string archive, string culture)
    {
        // Setting the language also changes the culture of the current thread, which is checked
        // below.
        StringTable.uiLanguageType = language;
        Assert.Equal(archive, StringTable.GetLanguageZipName());
        Assert.Equal(culture, CultureInfo.CurrentCulture.Name);
    }

    /// <summary>
    /// At most one quote is removed at each end, even without a partner. The closing one is also
    /// found before a line break, and quotes inside the text stay.
    /// </summary>
    [Theory]
    [InlineData("\"abc\"", "abc")]
    [InlineData("\"abc", "abc")]
    [InlineData("\"abc\"\n", "abc\n")]
    [InlineData("\"\"abc\"\"", "\"abc\"")]
    [InlineData("\"", "")]
    [InlineData("a\"b", "a\"b")]
    public void OnePairOfQuotesIsRemoved(string text, string expected) =>
        Assert.Equal(expected, StringTable.TrimDoubleQuotes(text));
}
