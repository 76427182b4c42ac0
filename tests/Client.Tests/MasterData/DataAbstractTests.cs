[Collection("engine")]
public class DataAbstractTests
{
    static readonly DateTime Default = new(2000, 1, 1);

    public static TheoryData<object?, object?> Parsed => new()
    {
        { DataAbstract.TryParseTimeSpanOver24("1.30:15"), new TimeSpan(1, 30, 15, 0) },
        { DataAbstract.TryParseTimeSpanOver24("30:00:10"), new TimeSpan(30, 0, 10) },
        { DataAbstract.TryParseTimeSpanOver24("12"), null },
        { DataAbstract.TryParseTimeSpanOver24(".:5"), null },
        { DataAbstract.ParseTimeSpan("x", TimeSpan.FromHours(1)), TimeSpan.FromHours(1) },
        { DataAbstract.ParseDateTime("", DateTime.MinValue, DateTime.MaxValue), DateTime.MinValue },
        { DataAbstract.ParseDateTime("tomorrow", DateTime.MinValue, DateTime.MaxValue), DateTime.MaxValue },
        { DataAbstract.ParseDateTime("2027/02/03 04:05:06", Default), new DateTime(2027, 2, 3, 4, 5, 6) },
        { DataAbstract.ParseDateTime_yyyyMMdd("20270203", Default), new DateTime(2027, 2, 3) },
        { DataAbstract.ParseDateTime_yyyyMMddHHmm("202702030405", Default), new DateTime(2027, 2, 3, 4, 5, 0) },
        { DataAbstract.ParseDateTime_Hyphen("2027/02/03-04:05", Default), new DateTime(2027, 2, 3, 4, 5, 0) },
        { DataAbstract.ParseDateTime_yyyyMMdd("2027/02/03", Default), Default },
        { DataAbstract.OptimizeBundlePath("a/Prefab"), "a" },
        { DataAbstract.OptimizeBundlePath("chara/Prefabs/Prefab01"), "chara/Prefab01" },
        { DataAbstract.OptimizeBundlePath("/Prefab"), "/Prefab" },
        { DataAbstract.GetMotionAssetBundlePath("motion/avatar/m@f_run01"), ("motion/cm_prefab", "f_run01") },
        { DataAbstract.GetMotionAssetBundlePath("motion/avatar/m@sword_atk"), ("motion/sword_prefab", "sword_atk") },
        { DataAbstract.GetMotionAssetBundlePath("effect/fire"), ("", "effect/fire") },
    };

    [Theory, MemberData(nameof(Parsed))]
    public void TableTextsConvertToDatesTimesAndPaths(object? result, object? expected) => Assert.Equal(expected, result);

    [Fact]
    public void TranslationOverridesTableText()
    {
        var table = new ArrayTable();
        table.Create(null);
        StringTable.XlsDataDictionary[new("Rows", 7, 1)] = @"one\ntwo";
        try
        {
            StringTable.uiLanguageType = LanguageType.English;
            Assert.Equal("one\ntwo", table.ReadLanguageString(7, 1, "own"));
            Assert.Equal("own", table.ReadLanguageString(7, 2, "own"));
            StringTable.uiLanguageType = LanguageType.Japanese;
            Assert.Equal("own", table.ReadLanguageString(7, 1, "own"));
        }
        finally
        {
            StringTable.XlsDataDictionary.Clear();
            StringTable.uiLanguageType = LanguageType.Japanese;
        }
    }
}
