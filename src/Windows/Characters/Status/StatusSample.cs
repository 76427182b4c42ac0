/*
 * Registers two filled pages with the window preview, the status page and the page for spending
 * points, and hands both the data of the same made-up character directly.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: a beginner with points to spend.</summary>
static class StatusSample
{
    /// <summary>
    /// The runtime calls this by itself when the module is initialized, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<StatusContentView>(page => page.Object.Add<StatusContentViewController>().SetContent(Juniper));
        WindowPreview.AddSample<StatusUpContent>(Plan);
    }

    /// <summary>
    /// Builds a new packet on each read. The status page keeps its packet and FollowFight writes
    /// into it, so a shared one would carry changes over into other previews.
    /// </summary>
    static ChrStatResponsePacket Juniper => new()
    {
        inBaseLv = 4, inJobNo = 1, inNowExp = 120, inNeedExp = 310, inJobNowExp = 96, inHP = 305, inMaxHP = 330, inSP = 120, inMaxSP = 125,
        inBaseSTR = 7, inBaseINT = 1, inBaseVIT = 1, inBaseMEN = 1, inBaseDEX = 1, beforeAdjustLevelAddDex = 2, hasBeforeValue = true, inStatPt = 3,
        beforeAdjustLevel_ActiveAddStr = 3, beforeAdjustLevel_ActiveAddAtkToPlayer = 6, beforeAdjustLevel_ActiveAddAtkToMob = 6, field_change_max_hp = true,
        inAtkToPlayer = 46, inAtkToMob = 46, inMatkToPlayer = 20, inMatkToMob = 20, inAddPhysicDefToPlayer = 6, inAddMdefToPlayer = 4, inHIT = 7,
        equipRank = 1.5f, inspection = 89, inspectionRank = 3, inspectionDisplay = true,
    };

    static void Plan(StatusUpContent growth)
    {
        var plan = new StatusUpData();
        plan.SetStatus(Juniper);
        plan.TryChange(plan.barDataDic[StatusUpData.StatusType.STR], 2);
        growth.Object.Add<StatusUpContentController>().InitTask(plan);
    }
}
