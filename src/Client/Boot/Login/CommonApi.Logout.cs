using static StringTable.TableData;

public partial class CommonApi
{
    /// <summary>Asks the player whether to log out, and does so if they agree.</summary>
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

    // Tells the player what is lost by logging out. Unpublished furnishing of a home is kept only until the game is closed.
    static string WhatIsKept => GameSystem.inst.dungeonController is { lossByLeaving: { Length: > 0 } loss } ? loss
        : GuildRoomEdit.GuildRoomEditManager.GetInstance().IsLostByLeaving ? StringTable.HallIsNotPublished
        : MyRoomEdit.MyRoomEditManager.GetInstance().unpublished_of == PlayerController.inst.playerNo ? StringTable.RoomIsNotPublished
        : StringTable.GetStringTable(LogoutUI3);

    /// <summary>
    /// Asks the player on the main screen whether to log out. The main screen is hidden meanwhile and returns if they stay.
    /// </summary>
    public static void LogoutTask()
    {
        UIManager.MainUIVisible = false;
        var dialog = CreateLogoutDialog(isLeaving => UIManager.MainUIVisible |= !isLeaving);
        // This dialog opens when the back key is pressed once too often, for example during a fight. "No" is selected first, so that the
        // next key press does not log the player out.
        dialog.Get<YesNoDialog>()?.beginsOnNo = true;
    }
}
