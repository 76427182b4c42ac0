/*
 * Gives typed access to debug settings, which share one record block and are found there by a text
 * key. A getter passes its default along with the key, for the case that nothing is stored yet.
 * The two packet log switches also keep their value in a static field, so that frequent reads do
 * not go to the block.
 */
namespace Morvik.Context.PlayerPrefsService;

public static class DebugConfig
{
    /// <summary>
    /// The keys belong to the stored data. Renaming one would leave the old value behind, and the
    /// setting would return to its default.
    /// </summary>
    static readonly RecordStorageService.RecordBlock recordBlock = PrefsBlocks.Get("__Debug__");

    // Cached values of settings that are read for every message.
    static bool? packetLog, systemPacketLog;

    public static int selectGameServerIndex { get => recordBlock.Get("SelectGameServerIndex", 0); set => recordBlock.Set("SelectGameServerIndex", value); }
    public static bool verifyMasterData { get => recordBlock.Get("IsVerifyMasterData", false); set => recordBlock.Set("IsVerifyMasterData", value); }
    public static bool verifyWebShopData { get => recordBlock.Get("IsVerifyWebShopData", false); set => recordBlock.Set("IsVerifyWebShopData", value); }
    /// <summary>
    /// The key is not always the name of the property, so look it up here before searching the
    /// stored data for it.
    /// </summary>
    public static bool textReferenceCheck { get => recordBlock.Get("IsTextReferenceCheckKey", false); set => recordBlock.Set("IsTextReferenceCheckKey", value); }
    public static bool verifyResourceData { get => recordBlock.Get("IsVerifyResourceData", false); set => recordBlock.Set("IsVerifyResourceData", value); }
    public static bool chatLogReDirect { get => recordBlock.Get("ChatLogReDirect", false); set => recordBlock.Set("ChatLogReDirect", value); }
    /// <summary>
    /// Unlike the verification settings above, this one and the next three are on until false is
    /// stored.
    /// </summary>
    public static bool forceUseDebugConsole { get => recordBlock.Get("forceUseDebugConsole", true); set => recordBlock.Set("forceUseDebugConsole", value); }
    public static bool debugConsoleAutoOpen { get => recordBlock.Get("DebugConsole_AutoOpen", true); set => recordBlock.Set("DebugConsole_AutoOpen", value); }

    public static bool ignoreLocalAssetLoads
    {
        get => recordBlock.Get("DebugConsole_IgnoreLocalAssetLoadsKey", true);
        set => recordBlock.Set("DebugConsole_IgnoreLocalAssetLoadsKey", value);
    }

    public static bool isLastAccessDevServer { get => recordBlock.Get("Debug_LastAccessDevFlag", true); set => recordBlock.Set("Debug_LastAccessDevFlag", value); }

    /// <summary>Names of the requests that are shown in the debug console.</summary>
    public static string debugConsoleObserveReqPackets
    {
        // The default is an empty string, so callers get text even before anything has been
        // stored.
        get => recordBlock.Get("DebugConsole_ObserveReqPackets", "");
        set => recordBlock.Set("DebugConsole_ObserveReqPackets", value);
    }

    /// <summary>Names of the responses that are shown in the debug console.</summary>
    public static string debugConsoleObserveResPackets
    {
        get => recordBlock.Get("DebugConsole_ObserveResPackets", "");
        set => recordBlock.Set("DebugConsole_ObserveResPackets", value);
    }

    /// <summary>Setting that is stored but has no effect.</summary>
    public static bool ignoreTutorialFinishMark { get => false; set => recordBlock.Set("IgnoreTutorialFinishMark", value); }

    public static bool packetLogEnable
    {
        // Null means "not read yet". The first access reads the block, and later ones return the
        // kept value, even if it is false. A change made directly in the block is therefore not
        // noticed after that.
        get => packetLog ??= recordBlock.Get("Debug_PacketLogEnable", false);
        set
        {
            // Both copies must be set: the field for the getter, which no longer looks at the
            // block, and the block to store the value.
            packetLog = value;
            recordBlock.Set("Debug_PacketLogEnable", value);
        }
    }

    public static bool debugSystemPacketLogEnable
    {
        // Works like packetLogEnable, but with its own field and key, so the two switches are
        // independent of each other.
        get => systemPacketLog ??= recordBlock.Get("Debug_SystemPacketLogEnable", false);
        set
        {
            systemPacketLog = value;
            recordBlock.Set("Debug_SystemPacketLogEnable", value);
        }
    }
}
