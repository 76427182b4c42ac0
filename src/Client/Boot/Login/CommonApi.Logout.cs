using static StringTable.TableData;

public partial class CommonApi
{
    /// <summary>Asks whether to log out, and does it.</summary>
    public static SceneObject CreateLogoutDialog(Action<bool> dst)
    {
        var dialog = YesNoDialog.Create(isLeaving =>
        {
            dst(isLeaving);
            if (isLeaving)
                NetManager.inst.LogoutStart();
        }, StringTable.GetStringTable(LogoutUI1), $"{StringTable.GetStringTable(LogoutUI2)}\n{WhatIsKept}");
        return dialog.Object;
    }

    // How somebody means to furnish his room is kept until the game is closed, and no longer.
    static string WhatIsKept => GameSystem.inst.dungeonController is { lossByLeaving: { Length: > 0 } loss } ? loss
        : GuildRoomEdit.GuildRoomEditManager.GetInstance().IsLostByLeaving ? StringTable.HallIsNotPublished
        : MyRoomEdit.MyRoomEditManager.GetInstance().unpublished_of == PlayerController.inst.playerNo ? StringTable.RoomIsNotPublished
        : StringTable.GetStringTable(LogoutUI3);

    /// <summary>The same from the main screen, which is there again when the player stays.</summary>
    public static void LogoutTask()
    {
        UIManager.MainUIVisible = false;
        var dialog = CreateLogoutDialog(isLeaving => UIManager.MainUIVisible |= !isLeaving);
        // One press of the back key too many leads here, and the next key may be meant for the fight.
        dialog.Get<YesNoDialog>()?.beginsOnNo = true;
    }
}
