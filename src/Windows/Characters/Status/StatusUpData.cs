using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The player's plan for spending points, until it is sent to the server.</summary>
public sealed class StatusUpData
{
    public enum StatusType { STR, INT, VIT, MEN, DEX }

    /// <summary>Whether spent points can be taken back, and whether that needs an item.</summary>
    public enum StatusResetType { CanNot, Free, HaveItem }

    readonly StatusType[] _statusTypes = Enum.GetValues<StatusType>();

    public readonly int statusLimit = Constants.statusAllocMax;
    public readonly int reChangeJobMaxLv = Constants.beginnerStatusResetLv;
    public readonly bool isEnableStatusPointCost = Constants.enableStatusPointCost;

    /// <summary>The character's stats; null until the server has answered.</summary>
    public ChrStatResponsePacket? statusPacket;
    public bool isFreeStatusReset;
    public List<Bag> statusResetItemList = [];
    public Dictionary<StatusType, StatusUpBarData> barDataDic = [];

    public StatusType[] statusTypes => _statusTypes;

    public StatusResetType statusResetType => isFreeStatusReset ? StatusResetType.Free
        : statusResetItemList.Count > 0 ? StatusResetType.HaveItem
        : StatusResetType.CanNot;

    /// <summary>Points that remain to be spent.</summary>
    public int restPoint => (statusPacket?.inStatPt ?? 0) - barDataDic.Values.Sum(bar => bar.usePoint);

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Fetches the character's stats, and the items that pay for taking points back.</summary>
    public IEnumerator InitTask()
    {
        ChrStatResponsePacket? answer = null;
        yield return CommonApi.GetCharaStatusStart(reply => answer = reply);
        if (answer is null)
            yield break;
        SetStatus(answer);
        if (!isFreeStatusReset)
            yield return CommonApi.GetInventoryItemListStart(reply =>
                statusResetItemList = [.. reply.inBag.Where(item => item is { locked: false, itemElement.isStatusReset: true })]);
    }

    /// <summary>Starts a new plan.</summary>
    public void SetStatus(ChrStatResponsePacket status)
    {
        statusPacket = status;
        isFreeStatusReset = reChangeJobMaxLv >= status.inBaseLv;
        Add(StatusType.STR, StatusMainUI12, StatusUpUI5, status.inBaseSTR, status.beforeAdjustLevelAddStr);
        Add(StatusType.INT, StatusMainUI13, StatusUpUI6, status.inBaseINT, status.beforeAdjustLevelAddInt);
        Add(StatusType.VIT, StatusMainUI14, StatusUpUI7, status.inBaseVIT, status.beforeAdjustLevelAddVit);
        Add(StatusType.MEN, StatusMainUI15, StatusUpUI8, status.inBaseMEN, status.beforeAdjustLevelAddMen);
        Add(StatusType.DEX, StatusMainUI16, StatusUpUI9, status.inBaseDEX, status.beforeAdjustLevelAddDex);
    }

    /// <summary>Number of points that it costs to raise a stat to the given value.</summary>
    public int GetStatusPointCost(int statusPoint) =>
        isEnableStatusPointCost ? GlobalResources.instance.statusPointCostData.GetCostPoint(statusPoint) : StatusPointCostData.defaultCostPoint;

    public bool IsAllocated() => barDataDic.Values.Any(bar => bar.allocationPoint != 0);

    /// <summary>Whether any stat is lowered. All points must then be taken back first.</summary>
    public bool IsUseStatusReset() => barDataDic.Values.Any(bar => bar.allocationPoint < 0);

    /// <summary>Raises or lowers a stat as far as points and limits allow. Returns false if it may not be lowered that far.</summary>
    public bool TryChange(StatusUpBarData bar, long changeValue)
    {
        var wanted = Math.Clamp(bar.currentPoint + changeValue, 1, statusLimit);
        if (wanted < bar.originPoint && wanted < bar.currentPoint && statusResetType == StatusResetType.CanNot)
            return false;
        var value = bar.currentPoint;
        var use = bar.usePoint;
        var most = restPoint + bar.usePoint;
        for (; value < wanted && use + GetStatusPointCost(value + 1) <= most; value++)
            use += GetStatusPointCost(value + 1);
        for (; value > wanted; value--)
            use -= GetStatusPointCost(value);
        bar.allocationPoint = value - bar.originPoint;
        bar.usePoint = use;
        UpdateBars();
        return true;
    }

    /// <summary>Calculates for each stat whether and at which price it can be raised or lowered.</summary>
    public void UpdateBars()
    {
        var rest = restPoint;
        foreach (var bar in barDataDic.Values)
        {
            bar.costPoint = bar.currentPoint < statusLimit ? GetStatusPointCost(bar.currentPoint + 1) : 0;
            bar.isPushPlus = bar.costPoint > 0 && rest >= bar.costPoint;
            bar.isPushMinus = bar.currentPoint > 1;
        }
    }

    /// <summary>Points that the server has to add to a stat. After a reset, which sets it to 1, these are all its points.</summary>
    public int PointsToSend(StatusType type) =>
        IsUseStatusReset() ? barDataDic[type].currentPoint - 1 : barDataDic[type].allocationPoint;

    void Add(StatusType type, StringTable.TableData name, StringTable.TableData description, int originPoint, int revisionPoint) =>
        barDataDic[type] = new(StringTable.GetStringTable(name), StringTable.GetStringTable(description), originPoint, revisionPoint)
        {
            isEnableStatusPointCost = isEnableStatusPointCost,
        };
}
