using static StringTable.TableData;

/// <summary>On maps where players fight each other, all players may revive at the place of death.</summary>
public sealed class HomePointReturnControl_ManualRevive_PvP : HomePointReturnControl_AutoReturn_Client
{
    protected override int constWaitTime => constants.deathWaitSec;

    protected override void Init()
    {
        base.Init();
        ShowButtons(ReviveDialogUI5, () => Answer(NetManager.ReturnType.Revive), ReviveDialogUI6, () => Answer(NetManager.ReturnType.Return));
    }
}
