/*
 * Three ways to change maps without walking, each as a coroutine that the base class runs once the
 * main screen is quiet. Each Travel checks whether the trip is possible or needed, shows a
 * countdown, starts the map change and lets Arrive set conditionResult. That result is false from
 * OnStart on, so leaving Travel early leads to FalseNode unless the character is already at the
 * destination.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.String;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Teleports the character to its home town.</summary>
public sealed class ReturnHomeActionNode : JourneyBaseActionNode
{
    protected override IEnumerator Travel()
    {
        var home = NetManager.inst.homeFieldNo;
        conditionResult = IsIn(home);
        if (conditionResult)
            yield break;
        // Stays false unless the countdown's callback reports true, so the character leaves only
        // then.
        var isLeaving = false;
        yield return MenuIconExec.TransportCountDownDialog(isRunOut => isLeaving = isRunOut, StringTable.GetStringTable(ReturnHomeUI1), WaitSeconds);
        if (isLeaving)
        {
            MenuIconExec.ReturnHomeExec();
            yield return Arrive(home);
        }
        else
            PlayerController.inst.autoGuideController.StopNodeOnError(StringTable.GetStringTable(AutoGuideUI1));
    }

    /// <summary>
    /// Runs when the module is loaded, so the name is registered before the module's other code can
    /// look it up.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("ReturnHome", () => new ReturnHomeActionNode());
}

/// <summary>Takes the wind ferry to another map, if the ride is free.</summary>
public sealed class FieldTransportActionNode : JourneyBaseActionNode
{
    public int TargetFieldNo;

    /// <summary>Finds a free ferry to a map. Returns null if there is none or the character may not use it yet.</summary>
    public static MainTowerTransportElement? FindFree(int fieldNo)
    {
        var status = PlayerController.inst.playerStatus;
        // Both costs must be below 1: a ferry with price 0 and cost_dp 0 passes, one with price 1
        // does not. A missing ferry or map entry also gives null.
        return GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(0, fieldNo) is { price: < 1, cost_dp: < 1 } ferry
            && GlobalResources.instance.fieldData.Find(fieldNo) is { } field && field.CheckLimitLevel(status.level)
            && status.Inspection >= ferry.needInspection && ferry.CheckClearCondition() ? ferry : null;
    }

    protected override IEnumerator Travel()
    {
        conditionResult = IsIn(TargetFieldNo);
        // Looks the ferry up again, because level, inspection or clear conditions count at
        // departure. Without a ferry, the result stays false and the graph goes on with FalseNode.
        if (conditionResult || FindFree(TargetFieldNo) is not { } ferry)
            yield break;
        var isLeaving = false;
        yield return MenuIconExec.TargetFieldTransportCountDown(result => isLeaving = result, ferry, -1, WaitSeconds);
        if (isLeaving)
            yield return Arrive(TargetFieldNo);
        else
            PlayerController.inst.autoGuideController.StopNode(false);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FieldTransport", () => new FieldTransportActionNode());
}

/// <summary>Teleports the character to an NPC.</summary>
public sealed class WarpToNpcActionNode : JourneyBaseActionNode
{
    /// <summary>
    /// The search values are read only when Travel starts, so they must be set by then.
    /// </summary>
    public PersonSearch.FindNPCType TargetFindType;
    public PersonSearch.FindFieldType TargetFieldType;
    public int TargetNPCNo, TargetFieldNo, TargetShopNo;
    public NPCType TargetNPCType;

    protected override IEnumerator Travel()
    {
        // A destination without a ferry entry is allowed; an existing entry only has to meet its
        // clear condition, whatever its price.
        if (PersonSearch.Find(TargetFindType, TargetNPCNo, TargetFieldType, TargetFieldNo, TargetShopNo, TargetNPCType) is not { } person
            || GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(0, person.fieldNo) is { } ferry && !ferry.CheckClearCondition())
            yield break;
        var isLeaving = false;
        yield return MenuIconExec.TransportCountDownDialog(isRunOut => isLeaving = isRunOut,
            StringTable.GetStringTable(TransporterUI7, person.name.ToFlatText(nonBreak: true)), WaitSeconds);
        // Unlike the other two nodes, a cancelled countdown does not stop auto-play here; the
        // graph continues with FalseNode.
        if (!isLeaving)
            yield break;
        global::CommonUtil.MapChangeForNpc(person);
        yield return Arrive(person.fieldNo);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WarpToNpc", () => new WarpToNpcActionNode());
}
