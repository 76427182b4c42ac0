using static StringTable.TableData;

/// <summary>Between players everybody may go on where it fell.</summary>
public sealed class HomePointReturnControl_ManualRevive_PvP : HomePointReturnControl_AutoReturn_Client
{
    protected override int constWaitTime => constants.deathWaitSec;

    protected override void Init()
    {
        base.Init();
        ShowButtons(ReviveDialogUI5, () => Answer(NetManager.ReturnType.Revive), ReviveDialogUI6, () => Answer(NetManager.ReturnType.Return));
    }
}
