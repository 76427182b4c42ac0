using static StringTable.TableData;

/// <summary>In fields where players fight each other, everybody may get up where they fell.</summary>
public sealed class HomePointReturnControl_ManualRevive_PvP : HomePointReturnControl_AutoReturn_Client
{
    protected override int constWaitTime => constants.deathWaitSec;

    protected override void Init()
    {
        base.Init();
        ShowButtons(ReviveDialogUI5, () => Answer(NetManager.ReturnType.Revive), ReviveDialogUI6, () => Answer(NetManager.ReturnType.Return));
    }
}
