// Values from the constants table. They are cached after the first access, since some are read in every frame.
public static partial class GameConstants
{
    // Cached values. The key is the lambda that reads the value. This works because the compiler creates only one object for each lambda
    // that captures nothing.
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

    /// <summary>Clears the cached values. This must be called after the constants table has been loaded again.</summary>
    public static void ClearConstCache() => KeptValues.Clear();

    /// <summary>Whether players of this language may not trade items by mail.</summary>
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
