namespace GELM.Quest;

/// <summary>A quest, and how far the own character is with it.</summary>
public sealed partial class QuestInfo
{
    bool? _canDirectClear;

    public required QuestElement element { get; set; }

    /// <summary>When the accepted quest runs out.</summary>
    public DateTime? endOfTime { get; set; }
    public bool isNew { get; set; }

    /// <summary>Nothing of its category has to be cleared before.</summary>
    public bool isValidClearOrder { get; set; }

    /// <summary>The player has marked its category.</summary>
    public bool isFavorite { get; set; }
    public AcceptStatus acceptStatus
    {
        get;
        set => (field, _progressText) = (value, "");
    } = AcceptStatus.NoAccept;

    /// <summary>All is done but to tell of it.</summary>
    public bool isWaitReport { get; set; }
    public bool isReserveAccept { get; set; }

    // In the order of the quest's targets.
    public int[] defeatProgresses { get; } = new int[3];
    public int[] collectProgresses { get; } = new int[3];
    public bool[] achieveProgresses { get; } = new bool[3];

    public int worldQuestAcceptNum { get; set; }
    public bool forceStartRaid { get; set; }
    public int raidJoinNum { get; set; }
    public int raidProgress { get; set; }

    public bool isClear => acceptStatus == AcceptStatus.Reported;

    /// <summary>An item clears it at once.</summary>
    public bool canForceClear => !isClear && element.openItemInfo.isValid;
    public bool canForceClearWithOrder => canForceClear && isValidClearOrder;
    public bool canDirectClear => _canDirectClear ??= GlobalResources.instance.questDirectClearData.FindByQuestId(element.questId) is not null;

    /// <summary>The campaign that adds to its rewards now.</summary>
    public RoutineCampaignElement? campaignElement => RoutineCampaignUtil.FindActiveCampaign(element);

    public void QuestAccept() => acceptStatus = AcceptStatus.Accept;

    public void QuestAbort()
    {
        acceptStatus = AcceptStatus.NoAccept;
        Array.Clear(defeatProgresses);
        // Nothing is left to be reported, and the text counted the kills.
        OnUpdateProgress();
    }

    public void QuestAcceptReserve() => (acceptStatus, isReserveAccept) = (AcceptStatus.Accept, true);
    public void QuestReport() => (acceptStatus, isWaitReport) = (AcceptStatus.Reported, false);
}
