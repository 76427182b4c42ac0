using static StringTable.TableData;

/// <summary>The server revives the player at the place of death, once the countdown has ended.</summary>
public class HomePointReturnControl_AutoRevive_Server : HomePointReturnControl
{
    protected override int constWaitTime => constants.pvDeathWaitSec;

    protected override string GetRemainTimeText(float remainTime) => GetRemainTimeText(ReviveDialogUI4, remainTime);

    protected override void OnUpdate()
    {
        if (GameSystem.inst.dungeonController is { isDecided: true })
            Exit();
        else
            base.OnUpdate();
    }
}

/// <summary>The client asks the server to revive the player at the place of death, once the countdown has ended.</summary>
public sealed class HomePointReturnControl_AutoRevive_Client : HomePointReturnControl_AutoRevive_Server
{
    protected override void OnWaitTimeOver() => Answer(NetManager.ReturnType.Revive);
}

/// <summary>The server moves the dead player to the home point, once the countdown has ended.</summary>
public class HomePointReturnControl_AutoReturn_Server : HomePointReturnControl
{
    protected override int constWaitTime => constants.pvDeathWaitSec;

    protected override string GetRemainTimeText(float remainTime) => GetRemainTimeText(ReviveDialogUI2, remainTime);
}

/// <summary>The client asks the server to move the dead player to the home point, once the countdown has ended.</summary>
public class HomePointReturnControl_AutoReturn_Client : HomePointReturnControl_AutoReturn_Server
{
    protected override void OnWaitTimeOver() => Answer(NetManager.ReturnType.Return);
}

/// <summary>Dialog for maps on which nobody can be revived. It says whether there is a penalty for dying.</summary>
public sealed class HomePointReturnControl_Unrevive : HomePointReturnControl_AutoReturn_Client
{
    protected override int constWaitTime => constants.notReviveDeathWaitSec;

    string messageText => StringTable.GetStringTable(fieldElement is { is_death_Penalty: true } ? ReviveDialogUI21 : ReviveDialogUI22);

    protected override void Init()
    {
        base.Init();
        dialog.messageText.Value = messageText;
        dialog.messageText.Object.Active = true;
    }
}
