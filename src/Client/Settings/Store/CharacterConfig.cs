/*
 * Stores progress, choices and the last position of the character being played. Each access builds
 * the character's key again through PrefsBlocks and CharacterKey and then reads or writes one
 * value below it, so the same property gives another character's value after a switch. Some reads
 * fall back to an older key when the current one holds nothing; writes go to the current key,
 * which wins from then on. Methods that share a name form a pair: the one that returns a value
 * reads, the void one writes.
 */
namespace Morvik.Context.PlayerPrefsService;

/// <summary>Settings of the current character on this device.</summary>
public static class CharacterConfig
{
    /// <summary>
    /// Must stay a property: a block kept in a field would go on using the key of the character
    /// that was current when it was made.
    /// </summary>
    static RecordStorageService.RecordBlock Block => PrefsBlocks.OfCharacter();

    public static bool combatPotentialShow
    {
        get => Block.Get("CombatPotentialShowType", true);
        set => Block.Set("CombatPotentialShowType", value);
    }

    public static DateTime profileIconChangeDateTime
    {
        get => Block.Get("ProfileIconChangeDateTime", DateTime.MinValue);
        set => Block.Set("ProfileIconChangeDateTime", value);
    }

    /// <summary>Number of the equipment set in use. Earlier versions stored it under another key.</summary>
    public static int useEquipSetNo
    {
        // Looks for the current key, then the older one, then takes 1. If Own is "42", the older
        // key is "EquipSetNo42". The older value is fetched on every read, even if it is not
        // needed.
        get => Block.Get("UseEquipSetNo", Preferences.GetInt($"EquipSetNo{CharacterKey.Own}", 1));
        set => Block.Set("UseEquipSetNo", value);
    }

    public static int useAvatarSetNo
    {
        get => Block.Get("UseAvatarSetNo", Preferences.GetInt($"AvatarSetNo{CharacterKey.Own}", 1));
        set => Block.Set("UseAvatarSetNo", value);
    }

    public static int lastStayFieldNo
    {
        get => Block.Get("LastStayFieldNo", 0);
        set => Block.Set("LastStayFieldNo", value);
    }

    /// <summary>
    /// Stored as three fractions under "LastStayPosition.x", ".y" and ".z". Field number and angle
    /// have keys of their own, so whoever moves the character must set them as well.
    /// </summary>
    public static Vector3 lastStayPosition
    {
        get => Block.Get("LastStayPosition", Vector3.Zero);
        set => Block.Set("LastStayPosition", value);
    }

    public static float lastStayAngle
    {
        get => Block.Get("LastStayAngle", 0f);
        set => Block.Set("LastStayAngle", value);
    }

    public static int jobChangeGuidedRank
    {
        get => Block.Get("JobChangeGuidedRank", 0);
        set => Block.Set("JobChangeGuidedRank", value);
    }

    public static bool isShowLevelUpIcon
    {
        get => Block.Get("ShowLevelUpIcon", false);
        set => Block.Set("ShowLevelUpIcon", value);
    }

    public static int currentTutorial
    {
        get => Block.Get("CurrentTutorial", 0);
        set => Block.Set("CurrentTutorial", value);
    }

    public static bool tutorialFirstTalk
    {
        get => Block.Get("TutorialFirstTalk", false);
        set => Block.Set("TutorialFirstTalk", value);
    }

    /// <summary>Hints about the player's next goals that were shown at the last login, one per line.</summary>
    public static string toldNextSteps
    {
        get => Block.Get("ToldNextSteps", "");
        set => Block.Set("ToldNextSteps", value);
    }

    public static int pursuitQuestId
    {
        get => Block.Get("PursuitQuestId", Preferences.GetInt($"ViewQuestID{CharacterKey.Own}"));
        set => Block.Set("PursuitQuestId", value);
    }

    public static int guideLineGroupdId
    {
        get => Block.Get("GuideLineGroupdId", 0);
        set => Block.Set("GuideLineGroupdId", value);
    }

    /// <summary>
    /// The ID is part of the key, so tutorial 12 is stored under "TutorialFinish_12", independent
    /// of the others.
    /// </summary>
    public static bool TutorialFinish(int tutorialId) => Block.Get($"TutorialFinish_{tutorialId}", false);
    public static void TutorialFinish(int tutorialId, bool isFinish) => Block.Set($"TutorialFinish_{tutorialId}", isFinish);

    /// <summary>
    /// The older key holds a number, and anything but 0 counts as notified. If it holds 1 and
    /// nothing newer is saved, the result is true; after false has been saved, the result is false
    /// although the 1 is still there.
    /// </summary>
    public static bool NotifiedConditionClearQuest(int questId) => Block.Get(
        $"QuestClearReserveNotify_{questId}", Preferences.GetInt($"QuestReport_{CharacterKey.Own}_{questId}") != 0);

    public static void NotifiedConditionClearQuest(int questId, bool isFinish) =>
        Block.Set($"QuestClearReserveNotify_{questId}", isFinish);

    public static bool HasBeenTo(int fieldNo) => Block.Get($"HasBeenTo_{fieldNo}", false);

    public static void HasBeenTo(int fieldNo, bool isThere) => Block.Set($"HasBeenTo_{fieldNo}", isThere);

    public static bool HasMet(int npcNo) => Block.Get($"HasMet_{npcNo}", false);

    public static void HasMet(int npcNo, bool isMet) => Block.Set($"HasMet_{npcNo}", isMet);

    public static int LastDungeonCreateJoinGroup(PvpRoomMode roomMode) => Block.Get($"Last{NameOf(roomMode)}CreateJoinGroup", 0);

    /// <summary>
    /// The value comes first and the mode second, the reverse of the usual order of key and value.
    /// </summary>
    public static void LastDungeonCreateJoinGroup(int groupType, PvpRoomMode roomMode) =>
        Block.Set($"Last{NameOf(roomMode)}CreateJoinGroup", groupType);

    public static bool LastDungeonCreateNotify(PvpRoomMode roomMode) => Block.Get($"Last{NameOf(roomMode)}CreateNotify", true);

    public static void LastDungeonCreateNotify(bool isOn, PvpRoomMode roomMode) =>
        Block.Set($"Last{NameOf(roomMode)}CreateNotify", isOn);

    /// <summary>
    /// Gives the part of the key that stands for the mode. TechnicalBattle becomes "Technical", so
    /// the enum's own name cannot be used instead without losing saved choices. Another mode throws
    /// before anything is read or written.
    /// </summary>
    static string NameOf(PvpRoomMode roomMode) => roomMode switch
    {
        PvpRoomMode.Challenge => "Challenge",
        PvpRoomMode.TechnicalBattle => "Technical",
        PvpRoomMode.Defense => "Defense",
        _ => throw new InvalidOperationException($"Rooms of mode {roomMode} keep no choice of who may join."),
    };
}
