using static StringTable.TableData;

/// <summary>The server revives the player where they fell, once the waiting time is over.</summary>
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

/// <summary>The client asks the server to revive the player where they fell, once the waiting time is over.</summary>
public sealed class HomePointReturnControl_AutoRevive_Client : HomePointReturnControl_AutoRevive_Server
{
    protected override void OnWaitTimeOver() => Answer(NetManager.ReturnType.Revive);
}

/// <summary>The server takes the dead player home, once the waiting time is over.</summary>
public class HomePointReturnControl_AutoReturn_Server : HomePointReturnControl
{
    protected override int constWaitTime => constants.pvDeathWaitSec;

    protected override string GetRemainTimeText(float remainTime) => GetRemainTimeText(ReviveDialogUI2, remainTime);
}

/// <summary>The client asks the server to take the dead player home, once the waiting time is over.</summary>
public class HomePointReturnControl_AutoReturn_Client : HomePointReturnControl_AutoReturn_Server
{
    protected override void OnWaitTimeOver() => Answer(NetManager.ReturnType.Return);
}

/// <summary>Dialog for fields in which nobody is revived. It says whether death has a price there.</summary>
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
