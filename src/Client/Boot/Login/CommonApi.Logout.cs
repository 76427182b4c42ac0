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

    // Tells the player what is lost by logging out, such as changes to furnishing that has not been published yet.
    static string WhatIsKept => GameSystem.inst.dungeonController is { lossByLeaving: { Length: > 0 } loss } ? loss
        : GuildRoomEdit.GuildRoomEditManager.GetInstance().IsLostByLeaving ? StringTable.HallIsNotPublished
        : MyRoomEdit.MyRoomEditManager.GetInstance().unpublished_of == PlayerController.inst.playerNo ? StringTable.RoomIsNotPublished
        : StringTable.GetStringTable(LogoutUI3);

    /// <summary>
    /// Asks the player on the main screen whether to log out. The main screen is hidden during the question, and is shown again if the
    /// player answers "No".
    /// </summary>
    public static void LogoutTask()
    {
        UIManager.MainUIVisible = false;
        var dialog = CreateLogoutDialog(isLeaving => UIManager.MainUIVisible |= !isLeaving);
        // Selects "No" first, because this dialog opens when the player presses the back key once too often, for example during a fight.
        // The next key press must not log the player out.
        dialog.Get<YesNoDialog>()?.beginsOnNo = true;
    }
}
