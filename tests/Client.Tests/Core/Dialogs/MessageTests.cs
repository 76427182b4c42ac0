/// <summary>
/// Checks the message, yes/no and connecting dialogs as the player sees them: each test opens one
/// through the shared helpers, lets the window settle and reads its texts or state. The returned
/// task finishes only after the dialog has been closed.
/// </summary>
public class MessageTests : WindowTest
{
    static T Open<T>() where T : Component => Assert.Single(Scenes.FindComponents<T>());

    [Fact]
    public void FatalMessageIsShownBeforeGameSystemExists()
    {
        StringTable.OkUI1 = "";
        // A null coroutine shows that no game system is running yet, so the message box below has
        // to work without one.
        Assert.Null(CommonUtilBase.StartCoroutine(Array.Empty<int>().GetEnumerator()));
        var isClosed = false;
        var task = CommonApiBase.MessageBoxStart(() => isClosed = true, "No connection");
        Settle();
        var dialog = Open<OkDialog>();
        Assert.Equal(("", "No connection"), (dialog.titleText.Value, dialog.messageText.Value));
        Assert.Contains(dialog.Object.GetAllBelow<Text>(), text => text.Value == "OK");
        Assert.False(task.IsDone);

        Tap(KeyCode.Escape);
        Settle();
        Assert.True(isClosed && task.IsDone);
    }

    [Fact]
    public void YesNoDialogUsesConfiguredButtonTexts()
    {
        StringTable.YesNoUI1 = "";
        StringTable.YesNoUI2 = "Never";
        bool? answer = null;
        var task = CommonApiBase.YesNoDialogStart(yes => answer = yes, "Leave?");
        Settle();
        var texts = Open<YesNoDialog>().Object.GetAllBelow<Text>().Select(text => text.Value);
        // Ordering the texts makes the check independent of the order of the buttons.
        Assert.Equal(["Never", "Yes"], texts.Where(text => text is "Yes" or "Never").Order());
        Tap(KeyCode.Escape);
        Settle();
        // Escape counts as "no". Assert.False also fails on null, so this proves that the callback
        // ran.
        Assert.False(answer);
        Assert.True(task.IsDone);
        StringTable.YesNoUI2 = "";
    }

    [Fact]
    public void OneCallClosesConnectingDialogOfAllTasks()
    {
        CommonUtilBase.CreateConnectDialog();
        CommonUtilBase.CreateConnectDialog(0);
        Step(2);
        Assert.True(Open<ConnectingDialog>().Object.ActiveInHierarchy);
        CommonUtilBase.DeleteConnectDialog();
        Step();
        // Two calls asked for the dialog, but one delete removes it: requests are not counted.
        Assert.Empty(Scenes.FindComponents<ConnectingDialog>());
    }
}
