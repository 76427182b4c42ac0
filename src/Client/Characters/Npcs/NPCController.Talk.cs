using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static NPCElement;

// Talks with people of the field, and the services that follow them.
public partial class NPCController
{
    /// <summary>Distance in metres beyond which a talk ends, for example because the player was thrown back.</summary>
    const float TalkDistance = 12;

    const string FirstTalkKey = "QuestNPCFirstTalk";

    /// <summary>Last text that each person has told the player, so that it is not repeated in full.</summary>
    static readonly Dictionary<int, string> Told = [];

    bool m_isUpdateTask;

    /// <summary>Whether the player is talking with a person or using their service. The main screen is hidden until the end.</summary>
    public static bool isMeeting { get; private set; }

    public TaskHandle ExecNPCTap(bool isForceTalk = false) => StartTask(ExecNPCTapTask(isForceTalk));

    IEnumerator ExecNPCTapTask(bool isForceTalk)
    {
        ShortCutManager.m_inst?.AllButtonCancel();
        // Objects that belong to a siege cannot be talked to.
        if (m_isUpdateTask || !UIManager.MainUIVisible || !IsForceDisp || NpcElement.npcType == NPCType.WvWDestroyObject)
            yield break;
        m_isUpdateTask = true;
        LookAt(PlayerController.inst);
        if (!isObjNPC)
            PlayerController.inst.playerCamera.Face(Transform.Position);
        SceneManager.invalidGamePlay = !NpcElement.receive_damage;
        UIManager.MainUIVisible = false;
        try
        {
            yield return Meet(NpcElement, talkCount, isForceTalk, this);
            if (NpcElement.textType == NpcTextType.CountUp)
            {
                talkCount++;
                talkCountStartTime = Clock.Now;
            }
            yield return AnimationPlay(NpcElement.event_end_motion_name, wait_motion_play: true);
        }
        finally
        {
            m_isUpdateTask = false;
            LookAt(null);
        }
    }

    /// <summary>Runs a talk as long as both sides are there. At its end the player always gets the controls back.</summary>
    public static IEnumerator Meet(NPCElement person, int talkCount, bool isForceTalk, FieldPlayerController partner)
    {
        TaskHandle? talk = null;
        isMeeting = true;
        try
        {
            if (partner is NPCController npc)
                yield return npc.AnimationPlay(person.tap_start_motion_name, wait_motion_play: false);
            talk = partner.StartTask(ExecNPCFunctionTask(person, talkCount, isForceTalk, partner));
            yield return new Until(() => talk.IsDone || !IsWithPlayer(partner));
        }
        finally
        {
            if (talk is { IsDone: false })
            {
                talk.Stop();
                // After a death or a lost connection, other code restores the screen.
                if (PlayerController.inst is { isDead: false } && NetManager.inst is { isLoginWorking: false, reloginState: NetManager.ReloginState.Observe })
                    UIManager.inst.AllUIDelete();
            }
            HandBack();
            isMeeting = false;
        }
    }

    /// <summary>Shows the text of a person and then runs their service. Members of the staff can play the person.</summary>
    static IEnumerator ExecNPCFunctionTask(NPCElement npcElement, int talkCount, bool isForceTalk, FieldPlayerController fieldPlayerController)
    {
        var isHurried = PlayerController.isAutoPlaying && GlobalResources.instance.constData.enableAutoPlayQuest && !isForceTalk;
        GameSystem.inst.questData.thankedFor = null;
        if (!isHurried && !HasOwnTexts(npcElement.npcType) && (Thank(npcElement) ?? ChooseText(npcElement, talkCount)) is { Length: > 0 } text)
            yield return CommonApi.PagedMessageExec(text, npcElement.name, fieldPlayerController);
        if (npcElement.helpNo != 0)
            HelpBookManager.inst?.HelpUpdateMessage((byte)npcElement.helpNo);
        yield return CommonUtilBase.WhileConnecting(CommonApi.AchieveNpcTalkEventStart(null, npcElement.npcNo));
        GameSystem.inst.tutorialFlowManager.NotifyNpcTalk(npcElement);
        // Lessons that begin with this talk are shown at once; all others wait for its end.
        yield return new Until(() => TutorialTaskAbstract.Running<WordingsTalkTextTutorialTask>() is not { actionElement.trigger: TutorialActionElement.NpcTalkTrigger });
        // The talk may have ended because the player died or lost the connection.
        if (IsWithPlayer(fieldPlayerController))
            yield return ExecNpcBehaviorTask(_ => HandBack(), npcElement, fieldPlayerController);
    }

    // If a quest is finished, the person who waits for it thanks the player before it is reported.
    static string? Thank(NPCElement npc)
    {
        if (GELM.Quest.META.FindNewsFor(npc) is not { } quest || GELM.Quest.META.FindThanks(npc, quest) is not { } thanks)
            return null;
        GameSystem.inst.questData.thankedFor = quest;
        return thanks;
    }

    static string ChooseText(NPCElement npc, int talkCount)
    {
        if (npc.npcType == NPCType.Quest && Preferences.GetInt(FirstTalkKey) == 0)
        {
            Preferences.Set(FirstTalkKey, 1);
            // Players who have finished a quest without ever talking to a quest giver are no newcomers any more, so they skip the greeting.
            if (npc.message2.Length > 0 && !GameSystem.inst.questData.questInfoList.Exists(quest => quest.isClear))
                return npc.message2;
        }
        // People who offer a service explain it to each character once.
        if (npc.npcType != NPCType.Quest && npc.message2.Length > 0 && !CharacterConfig.HasMet(npc.npcNo))
        {
            CharacterConfig.HasMet(npc.npcNo, true);
            return npc.message1 + PagedMessageTags.NEXT_TAG + npc.message2;
        }
        var texts = GlobalResources.instance.npcTextData;
        var own = PlayerController.inst;
        var text = npc.textType switch
        {
            NpcTextType.CountUp => texts.GetCountText(npc.npcNo, talkCount),
            NpcTextType.Rundom => texts.GetRandomText(npc.npcNo, own.playerStatus.level, own.ReincarnationCount),
            NpcTextType.Normal => texts.GetText(npc.npcNo, own.playerStatus.level, own.ReincarnationCount),
            _ => "",
        };
        if (text.Length == 0)
            return npc.message1;
        if (npc.textType != NpcTextType.Normal || Told.GetValueOrDefault(npc.npcNo) != text)
            return Told[npc.npcNo] = text;
        return text[(text.LastIndexOf(PagedMessageTags.NEXT_TAG, StringComparison.Ordinal) is >= 0 and var last ? last + PagedMessageTags.NEXT_TAG.Length : 0)..];
    }

    static bool HasOwnTexts(NPCType kind) => kind is NPCType.JobChange or NPCType.Tutorial or NPCType.JobChangeRank or NPCType.OfficialPv
        or NPCType.SiegeReception or NPCType.WvW or NPCType.CrystalCase or NPCType.TotalJobChange;

    static bool IsWithPlayer(FieldPlayerController? partner) => partner.Exists() && PlayerController.inst is { isDead: false } own
        && NetManager.inst is { reloginState: NetManager.ReloginState.Observe }
        && Vector3.DistanceSquared(own.Transform.Position, partner.Transform.Position) <= TalkDistance * TalkDistance;

    /// <summary>Gives the player the controls and the main screen back, unless a login or a shop is about to do so.</summary>
    public static void HandBack()
    {
        if (NetManager.inst is { isLoginWorking: true })
            return;
        SceneManager.invalidGamePlay = false;
        if (NetManager.inst is not { isAcShopReading: true })
            UIManager.MainUIVisible = true;
    }
}
