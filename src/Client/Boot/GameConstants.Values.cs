// Numbers of the constants table. They are kept from the first read on: some are asked in every frame.
public static partial class GameConstants
{
    static readonly Dictionary<string, object> KeptValues = [];

    public static int maxLimitConbatPower => Keep(MAX_LIMIT_COMBAT_POWER, 999999);
    public static int rareDropRank => Keep(RARE_DROP_THRESHOLD_ITEM_RANK, 3);
    public static int digialCurrencyCoinRank => Keep(COIN_GET_THRESHOLD_ITEM_RANK, 3);
    public static int emotionNo_Screenshot => Keep(SS_EMOTION_NO, 0);
    public static int emotionNo_AvatarChange => Keep(AVATAR_SET_EMOTION_NO, 0);
    public static float playerRunSpeedBase => GlobalResources.instance.constData.playerRunSpeedBase;
    public static float playerWalkSpeedBase => Keep(PLAYER_WALK_SPEED_BASE, 2f);

    public static byte GetPvPEntranceNo() => Keep<byte>(ENTRANCE_RETURN_POINT_PVP_CONST_NAME, 2, index: 1);

    public static byte GetDungeonEntranceNo() => Keep<byte>(ENTRANCE_RETURN_POINT_DUNGEON_CONST_NAME, 3, index: 1);

    /// <summary>Reads the table again from now on. To be called when the table was loaded anew.</summary>
    public static void ClearConstCache() => KeptValues.Clear();

    /// <summary>Whether players of this language take part in no trades by mail.</summary>
    public static bool CheckMailTradeBlockLang(int targetLang)
    {
        var languages = GlobalResources.instance.constData.GetValue(MAIL_TRADE_BLOCK_LANG, "");
        return languages.Length > 0 && languages.Split(',').Any(language => (int.TryParse(language, out var no) ? no : -1) == targetLang);
    }

    internal static T Keep<T>(string name, T usual, byte index = 0) where T : struct, ISpanParsable<T>
    {
        if (KeptValues.TryGetValue(name, out var kept))
            return (T)kept;
        var table = GlobalResources.instance.constData;
        var value = table.GetValue(name, index, usual);
        if (table.elementCount > 0)
            KeptValues[name] = value;
        return value;
    }
}
