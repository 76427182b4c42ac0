using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static NPCElement;

// Conversations with NPCs, and the services that follow them.
public partial class NPCController
{
    /// <summary>Distance in metres beyond which a conversation ends, for example because the player was thrown back by a hit.</summary>
    const float TalkDistance = 12;

    const string FirstTalkKey = "QuestNPCFirstTalk";

    /// <summary>Last text that each NPC has told the player, stored so that it is not repeated in full.</summary>
    static readonly Dictionary<int, string> Told = [];

    bool m_isUpdateTask;

    /// <summary>Whether the player is talking to an NPC or using an NPC's service. The main screen is hidden meanwhile.</summary>
    public static bool isMeeting { get; private set; }

    public TaskHandle ExecNPCTap(bool isForceTalk = false) => StartTask(ExecNPCTapTask(isForceTalk));

    IEnumerator ExecNPCTapTask(bool isForceTalk)
    {
        ShortCutManager.m_inst?.AllButtonCancel();
        // Objects that belong to a siege cannot be talked to, and nobody in the fort talks to its attackers.
        if (m_isUpdateTask || !UIManager.MainUIVisible || !IsForceDisp || NpcElement.npcType == NPCType.WvWDestroyObject
            || TowerAttackController.m_inst is { IsAttackGuild: true })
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

    /// <summary>Runs a conversation as long as player and NPC are both present. At its end the player can always move again.</summary>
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
                // Does nothing if the player has died or lost the connection, because other code then restores the main screen.
                if (PlayerController.inst is { isDead: false }
                    && NetManager.inst is { isLogined: true, isLoginWorking: false, reloginState: NetManager.ReloginState.Observe })
                    UIManager.inst.AllUIDelete();
            }
            HandBack();
            isMeeting = false;
        }
    }

    /// <summary>Shows an NPC's text and then runs the NPC's service. A staff member can play the role of the NPC.</summary>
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
        // Tutorials that are triggered by this conversation are shown immediately; all others wait until it has ended.
        yield return new Until(() => TutorialTaskAbstract.Running<WordingsTalkTextTutorialTask>() is not { actionElement.trigger: TutorialActionElement.NpcTalkTrigger });
        // Starts no service if the conversation has ended because the player has died or lost the connection. The browser only opens if the player
        // has begun the conversation, because auto-play may talk to an NPC again and again.
        if (IsWithPlayer(fieldPlayerController) && (isForceTalk || npcElement.npcType != NPCType.LaunchBrowser))
            yield return ExecNpcBehaviorTask(_ => HandBack(), npcElement, fieldPlayerController);
    }

    // If the player has completed a quest for this NPC, the NPC says thanks before the quest is reported to the server.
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
            // Players who have completed a quest without ever talking to a quest NPC are not new any more, so they skip the greeting.
            if (npc.message2.Length > 0 && !GameSystem.inst.questData.questInfoList.Exists(quest => quest.isClear))
                return npc.message2;
        }
        // NPCs who offer a service explain it once to each character.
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

    /// <summary>
    /// Lets the player move again and shows the main screen, unless a login or a shop is about to do so. A conversation that ends by logging
    /// out must not show the main screen behind the list of characters, where it would still take presses.
    /// </summary>
    public static void HandBack()
    {
        if (NetManager.inst is { isLoginWorking: true } or { isLogined: false })
            return;
        SceneManager.invalidGamePlay = false;
        if (NetManager.inst is not { isAcShopReading: true })
            UIManager.MainUIVisible = true;
    }
}
