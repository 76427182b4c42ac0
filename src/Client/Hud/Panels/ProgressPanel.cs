/*
 * Shows the followed quest and the next guide step on two pages of one drawer. Quest and mission
 * updates each fill or clear their own page and record whether there is content. UpdateDisp then
 * combines those flags with the player's settings and the current map to decide which pages, and
 * whether the whole panel, are visible. The settings and the map are read anew on each call, but a
 * change to them shows only once UpdateDisp runs again.
 */
using GELM.Quest;
using Morvik.AutoGuide;
using MyRoomEdit;
using static StringTable.TableData;

/// <summary>Panel with the player's current goals: the followed quest and the next step of the guide line.</summary>
public sealed class ProgressPanel : Component
{
    [Bound]
    public struct Page
    {
        [Bound] public SceneObject rootObject;
        [Bound] public Text titleText, messageText;

        /// <summary>
        /// Activates the page regardless of the settings, so callers must run UpdateDisp afterwards
        /// to hide a page that is switched off. The title is shortened to fit its text field, while
        /// the message is set in full.
        /// </summary>
        public readonly void Set(string title, string message)
        {
            rootObject.Active = true;
            titleText.Value = UIUtil.GetTextWithEllipsis(titleText, title);
            messageText.Value = message;
        }

        public readonly void Delete()
        {
            rootObject.Active = false;
            titleText.Value = "";
            messageText.Value = "";
        }
    }

    [Bound] string cleatTaskColor = "lime", noClearTaskColor = "white";
    [Bound] Button _button = null!;

    /// <summary>
    /// Whether there is content to show, kept apart from the settings so that a page can return
    /// when its setting is switched on again.
    /// </summary>
    bool questDisp_Element, missionDisp_Element;

    public GameEvent onClickPanel => _button.OnClick;
    [field: Bound] public Page missionPage { get; }
    [field: Bound] public Page questPage { get; }
    [field: Bound] public DrawerControl drawerControl { get; } = null!;

    public bool questDisp_Setting => Setting.questProgressPanelEnable && !IsFurnishing;
    public bool missionDisp_Setting => Setting.missionPanelEnable && !IsFurnishing && !IsInFight;
    public bool questDisp => questDisp_Element && questDisp_Setting;
    public bool missionDisp => missionDisp_Element && missionDisp_Setting;
    public bool dispDrawer => questDisp || missionDisp;

    static MainUIConfig Setting => SceneManager.inst.mainUIConfig;

    // Whether the character is fighting in a separate room, such as a boss room. The next step of the guide is hidden then, because the
    // player cannot do anything else there.
    static bool IsInFight => SceneManager.inst is { isInstanceField: true, currentField.field_type: FieldType.Mob };

    // Whether the player is furnishing a house or a guild hall. For guild halls, this is the case on a separate map that is only used for
    // furnishing.
    static bool IsFurnishing => MyRoomEditManager.GetInstance().IsMyRoom(NetManager.inst.channelFieldNo)
        || SceneManager.inst.guildRoomLayoutNo > 0 && NetManager.inst.channelFieldNo == SceneManager.inst.guildRoomLayoutNo;

    /// <summary>
    /// The panel's own object goes inactive when neither page is shown, so no empty drawer remains.
    /// </summary>
    public void UpdateDisp()
    {
        missionPage.rootObject.Active = missionDisp;
        questPage.rootObject.Active = questDisp;
        Object.Active = dispDrawer;
    }

    /// <summary>
    /// The ids are ignored here and in the next overload; both read the tracked quest from the
    /// quest data.
    /// </summary>
    public void OnChangeTrackingQuest(int prevId, int nextId) => OnUpdateTrackingQuest(GameSystem.inst.questData.trackingQuestInfo);
    public void OnUpdateTrackingQuest(int questId) => OnUpdateTrackingQuest(GameSystem.inst.questData.trackingQuestInfo);

    /// <summary>
    /// If the room's quest is not found in the quest data, the quest passed in is kept. A null
    /// quest clears the page.
    /// </summary>
    public void OnUpdateTrackingQuest(QuestInfo? questInfo)
    {
        // In the room of a quest, only that quest is shown. The quest is taken from the room, because several quests may use the same map.
        if (QuestRoomController.played is { } played)
            questInfo = GameSystem.inst.questData.FindQuestInfo(played.questId) ?? questInfo;
        questDisp_Element = questInfo is not null;
        if (questInfo is null)
            questPage.Delete();
        else
        {
            var listener = META.FindListener(questInfo.element)?.name;
            // A finished quest takes precedence over one waiting to be reported, and both replace
            // the target list with a single line. Only a quest still in progress lists its
            // targets.
            var lines = questInfo.isOver ? [string.Format(StringTable.QuestIsOver, listener)]
                : questInfo.isWaitReport ? [StringTable.GetStringTable(QuestProgressUI6, listener)] : Targets(questInfo);
            // The line about a waiting person is added below whichever lines were chosen, but not
            // during a fight in a separate room.
            if (!IsInFight && AutoGuideUtils.WhoWaitsBeside(questInfo) is { } person)
                lines = lines.Append(AutoGuideUtils.WaitingText(person));
            questPage.Set(StringTable.GetStringTable(QuestProgressUI8, META.FlatName(questInfo.element)), string.Join('\n', lines));
        }
        UpdateDisp();
    }

    /// <summary>
    /// A null element and an empty description are treated alike: the mission page is cleared.
    /// </summary>
    public void SetMission(GuideLineElement? element)
    {
        missionDisp_Element = !string.IsNullOrEmpty(element?.missionDescText);
        if (missionDisp_Element)
            missionPage.Set(StringTable.GetStringTable(TutorialUI3), element!.missionDescText + LevelFor(element));
        else
            missionPage.Delete();
        UpdateDisp();
    }

    protected override void OnCreate() => UpdateDisp();

    /// <summary>
    /// Adds a second line with the level range of the quest that FindTooEarly returns for this
    /// step, or nothing if it returns none.
    /// </summary>
    static string LevelFor(GuideLineElement step) => GuidelineManager.FindTooEarly(step) is { } quest
        ? $"\n{StringTable.GetStringTable(IntegrateQuestLabel6)} {META.LevelText(quest.element.showLvRange)}" : "";

    /// <summary>
    /// Yields one line per goal in a fixed order: monsters, items, locked texts, achievements, then
    /// the special defeat. Zip pairs goals with progress by position and stops at the shorter list,
    /// so a goal without a progress value gets no line. Invalid goals are skipped without shifting
    /// the pairs.
    /// </summary>
    IEnumerable<string> Targets(QuestInfo quest)
    {
        var element = quest.element;
        foreach (var (mob, done) in element.targetMobs.Zip(quest.defeatProgresses))
        {
            if (mob.isValid)
                yield return Count(mob.monsterElement?.monster_jname, done, mob.count);
        }
        foreach (var (item, done) in element.targetItems.Zip(quest.collectProgresses))
        {
            if (item.isValid)
                yield return Count(item.itemElement?.fullName, done, item.count);
        }
        foreach (var text in quest.LockedTexts)
            yield return text;
        foreach (var (achievement, isDone) in element.targetAchieves.Zip(quest.achieveProgresses))
        {
            if (achievement.isValid)
                yield return Colored(StringTable.GetStringTable(QuestProgressUI9, achievement.achieveElement?.name), isDone);
        }
        if (element.isTargetSpDefeat)
            yield return Colored(StringTable.GetStringTable(IntegrateQuestDescLabel7), QuestRoomController.isWon);
    }

    /// <summary>
    /// Caps the displayed count at the goal: 12 of 10 reads "10/10" in the colour for finished
    /// tasks, while 3 of 10 reads "3/10" in the other.
    /// </summary>
    string Count(string? name, int done, int needed) => Colored($"{name} {Math.Min(done, needed)}/{needed}", done >= needed);

    string Colored(string text, bool isDone) => $"<color={(isDone ? cleatTaskColor : noClearTaskColor)}>{text}</color>";
}
