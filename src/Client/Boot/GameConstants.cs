public static partial class GameConstants
{
    /// <summary>
    /// Oldest versions of the game whose cached downloads and cached shop pages can still be used. Caches of earlier versions are deleted
    /// at start-up.
    /// </summary>
    public static readonly Version assetBundleClearVersion = new(9, 7, 0, 0);
    public static readonly Version webShopClearVersion = new(10, 6, 0, 0);

    public const float SKILL_TARGETING_DIF_Y_MAX = 3;
    public const float GROUND_ADJUST_Y = 10;
    public const int DEFAULT_RIGHT_WEAPON_NO = 2010011;

    public const int oldSlotMax = 6;
    public const int oldPageMax = 5;
    public const int old_ShortcutMaxCount = oldSlotMax * oldPageMax;
    public const int CURRENT_SKILL_SHORTCUT_GROUP_NO = 1;
    public const int CURRENT_EMOTION_SHORTCUT_GROUP_NO = 2;
    public const int SHORTCUT_GROUP_SYSTEM_RESERVED = 2;
    public const int SHORTCUT_SAVE_NAME_CHAR_MAX = 30;

    public const int gameDateOffsetPublish = 4;
    public const int gameDateOffsetDev = -11;

    public const int FEATURE_ID_NOVICE = 1;
    public const int FEATURE_ID_MASTER = -1;
    public const int FEATURE_ID_RING = -2;
    public const int FEATURE_ID_ITEM = -3;
    public const int FEATURE_ID_JOB_RING = -10000;
    public const int FEATURE_ID_GM = 255;

    public const int SEX_MALE = 0;
    public const int SEX_FEMALE = 1;

    /// <summary>Milliseconds per frame that a long loading process may use. After that it continues in the next frame.</summary>
    public const long LoopMaxMsPerFrame = 33;

    /// <summary>
    /// Maximum number of seconds to wait until the server moves the character to another map. If the server refuses, it may not respond at
    /// all.
    /// </summary>
    public const float TravelPatience = 10;

    public const long MONEY_MIN = 0;
    public const long MONEY_MAX = 20_000_000_000;

    public const float MOVE_SEND_INTERVAL = 0.5f;
    public const float MOVE_SEND_INTERVAL_LEAGUE = 0.1f;
    public const int CHAT_SEND_CHAR_MAX = 60;
    public const int CHAT_SEND_COMMAND_CHAR_MAX = 999;
    public const int ExtendElementLv = 11;

    public static int GameDateOffset(bool isDev) => isDev ? gameDateOffsetDev : gameDateOffsetPublish;
}
