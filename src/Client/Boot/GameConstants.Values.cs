// Numbers of the constants table. They are kept from the first read on: some are asked in every frame.
public static partial class GameConstants
{
    // By what reads them, which is one object for each place in the code.
    static readonly Dictionary<object, object> KeptValues = new(ReferenceEqualityComparer.Instance);

    public static int maxLimitConbatPower => Keep(static constants => constants.maxLimitCombatPower);
    public static int rareDropRank => Keep(static constants => constants.rareDropThresholdItemRank);
    public static int digialCurrencyCoinRank => Keep(static constants => constants.coinGetThresholdItemRank);
    public static int emotionNo_Screenshot => Keep(static constants => constants.screenshotEmotionNo);
    public static int emotionNo_AvatarChange => Keep(static constants => constants.avatarSetIconNumber);
    public static float playerRunSpeedBase => GlobalResources.instance.constData.playerRunSpeedBase;
    public static float playerWalkSpeedBase => Keep(static constants => constants.playerWalkSpeedBase);

    public static byte GetPvPEntranceNo() => Keep(static constants => constants.entranceReturnPointPvp);

    public static byte GetDungeonEntranceNo() => Keep(static constants => constants.entranceReturnPointDungeon);

    /// <summary>Reads the table again from now on. To be called when the table was loaded anew.</summary>
    public static void ClearConstCache() => KeptValues.Clear();

    /// <summary>Whether players of this language take part in no trades by mail.</summary>
    public static bool CheckMailTradeBlockLang(int targetLang) =>
        GlobalResources.instance.constData.mailTradeBlockLang.Any(language => (int.TryParse(language, out var no) ? no : -1) == targetLang);

    internal static T Keep<T>(Func<ConstData, T> read) where T : struct
    {
        if (KeptValues.TryGetValue(read, out var kept))
            return (T)kept;
        var table = GlobalResources.instance.constData;
        var value = read(table);
        if (table.elementCount > 0)
            KeptValues[read] = value;
        return value;
    }
}
