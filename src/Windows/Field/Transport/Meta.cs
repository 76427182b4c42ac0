using System.Collections;
using static MainTowerTransportElement;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>Conditions and prices of the destinations of ferries, and the journey itself.</summary>
public static class Meta
{
    const string Red = "red", Yellow = "yellow";

    public static string GetViewPath(string name) => $"GELM/Transport/{name}";

    /// <summary>Lists the conditions of a destination and marks those that are met.</summary>
    public static string CreateClearConditionText(MainTowerTransportElement transportElement)
    {
        string[] first = [.. ConditionLines(transportElement.unlock_condition_id1, transportElement.condition1Type)];
        string[] second = [.. ConditionLines(transportElement.unlock_condition_id2, transportElement.condition2Type)];
        // "Both are needed" would puzzle players who read of only one condition.
        if (first.Length == 0 != (second.Length == 0))
            return string.Join('\n', [.. first, .. second]);
        var comparison = transportElement.conditionComparison switch
        {
            ConditionComparison.AND => StringTable.GetStringTable(TransportUI10),
            ConditionComparison.OR => StringTable.GetStringTable(TransportUI11),
            _ => "",
        };
        return string.Join('\n', first.Length == 0 ? ["", comparison] : [.. first, "", .. second, "", comparison]);
    }

    /// <summary>Player rank that a destination requires; 0 for none.</summary>
    public static int SearchPlayerRankCondition(MainTowerTransportElement transportElement)
    {
        var first = RankOf(transportElement.unlock_condition_id1, transportElement.condition1Type);
        if (RankOf(transportElement.unlock_condition_id2, transportElement.condition2Type) is not { } second)
            return first ?? 0;
        return transportElement.conditionComparison switch
        {
            ConditionComparison.OR => Math.Min(first ?? 0, second),
            ConditionComparison.AND => Math.Max(first ?? 0, second),
            _ => first ?? 0,
        };
    }

    static IEnumerable<string> ConditionLines(int id, ConditionType type)
    {
        if (id == 0)
            yield break;
        var name = type switch
        {
            ConditionType.Quest => GlobalResources.instance.questData.Find(id)?.name,
            ConditionType.Achievement => GlobalResources.instance.achievementData.Find(id)?.name,
            _ => null,
        };
        if (type is ConditionType.Quest or ConditionType.Achievement)
            yield return StringTable.GetStringTable(type == ConditionType.Quest ? TransportUI6 : TransportUI7);
        if (name is not null)
            yield return name;
        var isMet = type is ConditionType.Quest or ConditionType.Achievement && CheckClearCondition(id, type);
        yield return $"<color={(isMet ? Yellow : Red)}>{StringTable.GetStringTable(isMet ? AchievementResultUI3 : AchievementResultUI2)}</color>";
    }

    static int? RankOf(int id, ConditionType type) =>
        type == ConditionType.Achievement && GlobalResources.instance.achievementData.Find(id) is { kind: AchieveType.ReachedEquipRank } rank
            ? (int)rank.denominatorValue : null;

    public static bool HasDp(MainTowerTransportElement destination) => PlayerController.inst.playerStatus.currentDp >= destination.cost_dp;

    /// <summary>Travels to the destination. If that fails, the window is shown again.</summary>
    public static IEnumerator Transport(FrameWindowControllerAbstract window, MainTowerTransportElement destination, TransportData data)
    {
        var wasShown = UIUtil.IsVisible(window.frameWindow);
        UIUtil.Visible(window.frameWindow, false);
        // Result of the journey. It stays null if the player changes maps before the server's answer is read.
        ServerApiResult? result = null;
        yield return CommonUtilBase.WhileConnecting(
            Morvik.ServerAPI.Transport(reply => result = reply.result, destination.transportId, data.triggerItemUid));
        if (result is null or ServerApiResult.GAMEAPIRESULT_OK)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.Transport);
            yield return new Seconds(GameConstants.TravelPatience);
        }
        else
            yield return OkDialog.Tell(TransportUI9, TransportUI12);
        UIUtil.Visible(window.frameWindow, wasShown);
    }

    /// <summary>Lets the player restore DP (adventure points) with items from the bag or storage.</summary>
    public static IEnumerator RecoverDp(FrameWindowControllerAbstract window, bool isFailInDP, Action<bool> onClose)
    {
        var wasShown = UIUtil.IsVisible(window.frameWindow);
        UIUtil.Visible(window.frameWindow, false);
        yield return DpRecoverWindowController.Run(onClose, isFailInDP);
        UIUtil.Visible(window.frameWindow, wasShown);
    }

    public static string PlayerRankLabel =>
        StringTable.GetStringTable(ParamName_PlayerRank) is { Length: > 0 } label ? label : StringTable.GetStringTable(CommonDungeonUI18);

    /// <summary>
    /// The reason why the player cannot travel to a destination, or null. Missing DP (adventure points) do not count, because the player
    /// can restore them.
    /// </summary>
    public static string? FindObstacle(TransportData transportData, MainTowerTransportElement destination, FieldElement field)
    {
        var status = PlayerController.inst.playerStatus;
        if (destination.mapId == NetManager.inst.channelFieldNo)
            return StringTable.AlreadyThere;
        if (!destination.CheckClearCondition())
            return $"{StringTable.GetStringTable(TransportUI5)}\n\n{CreateClearConditionText(destination)}";
        if (status.playerRank < SearchPlayerRankCondition(destination))
            return StringTable.GetStringTable(Error_NotEnoughPlayerRank);
        if (status.Inspection < destination.needInspection)
            return StringTable.GetStringTable(Error_NotEnoughCp);
        if (!field.CheckLimitLevel(status.level))
            return StringTable.GetStringTable(TransportUI14);
        return status.money < transportData.Fare(destination) ? StringTable.GetStringTable(Error_NotEnoughGold) : null;
    }

    /// <summary>Whether the player's level is so far above the map's level that monsters drop less loot.</summary>
    public static bool IsTooEasy(FieldElement field) => field is { isLobby: false, appropriateLevel: > 0 }
        && PlayerController.inst.playerStatus.level >= field.appropriateLevel + GlobalResources.instance.constData.fieldAppropriateLevelThreshold;
}
