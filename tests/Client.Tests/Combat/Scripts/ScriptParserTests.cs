/*
 * Checks how single script values and whole item scripts are turned into text for display. The
 * constructor switches developer mode on, sets the few wordings that the expected texts contain
 * and resets the parser; Dispose undoes this. Flag and wordings are static, so they would
 * otherwise reach other tests.
 */
using static CommonUtilBase;
using static CommonUtilBase.ScriptParseInfo;

[Collection("engine")]
public sealed class ScriptParserTests : IDisposable
{
    public ScriptParserTests()
    {
        GameSystemBase.DevelopFlag = true;
        StringTable.SetStringTable(StringTable.TableData.CorrectionEffectUI65, "Fire");
        StringTable.SetStringTable(StringTable.TableData.CorrectionEffectUI127, " up");
        StringTable.SetStringTable(StringTable.TableData.CorrectionEffectUI128, " resistance");
        ResetScriptParser();
    }

    public void Dispose()
    {
        GameSystemBase.DevelopFlag = false;
        StringTable.WordingDataDictionary.Clear();
        ResetScriptParser();
    }

    /// <summary>
    /// The sign follows the value as displayed: 0.4 becomes 0 as an integer and gets ±, and so does
    /// 0.001 with two decimals. FloatRate multiplies by 100, FloatPer does not, and unreadable
    /// numbers give a dash.
    /// </summary>
    [Theory]
    [InlineData(ParseMode.Int, "12.7", "+12")]
    [InlineData(ParseMode.Int, "0.4", "±0")]
    [InlineData(ParseMode.IntRate, "-3", "-3%")]
    [InlineData(ParseMode.Long, "-9000000000", "-9000000000")]
    [InlineData(ParseMode.Float, "0.001", "±0.00")]
    [InlineData(ParseMode.Float, "x", "-")]
    [InlineData(ParseMode.FloatPer, "15.5", "+15.50%")]
    [InlineData(ParseMode.FloatRate, "0.155", "+15.50%")]
    [InlineData(ParseMode.String, "ST_a", "ST_a")]
    public void ScriptValuesAreShownWithSign(ParseMode mode, string text, string expected) => Assert.Equal(expected, ParseToText(mode, text));

    /// <summary>
    /// Commands without a description, unknown ones and blank parts add no line. Two upResistPhys
    /// commands give a single line, with -4%. Wordings that are not set stay empty, hence the line
    /// that starts with a colon.
    /// </summary>
    [Theory]
    [InlineData("heal_hp 500;cancel_if", "HP回復(固定):+500\n■条件を満たす場合有効")]
    [InlineData("upResistFire 5 2.5", "Fire resistance:+5%:+2.50")]
    [InlineData("upAtkMulti ST_x 3", ":+3.00")]
    [InlineData("upJobDamageFix 999 7; upRaceDamageRate 5 0.1", "未定義職 up:+7\n対人 up:+10.00%")]
    [InlineData("upDistanceTypeDamageRate 4 0.1;upDistanceTypeDamageRate 1 0.1", "近距離 up:+10.00%")]
    [InlineData("upResistPhys 1.5;upResistPhys -4;learning_skill", " resistance:-4%")]
    [InlineData("RANDOM10 heal_hp;nonsense 5; ;", "")]
    public void ItemScriptsAreDescribedOnlyInDeveloperMode(string script, string expected)
    {
        Assert.Equal(expected, GenerateScriptDescText(script));
        // The same script has just been described, so this also shows that no earlier text is
        // returned once the mode is off.
        GameSystemBase.DevelopFlag = false;
        Assert.Equal("", GenerateScriptDescText(script));
    }
}
