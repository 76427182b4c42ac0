using static StringTable.TableData;

/// <summary>Shows the player's rewards in a raid, with a grade from S to C for the player's share of the fight.</summary>
public sealed class UserRaidRewardDialog : OkDialog
{
    [Bound] Text _rankTitleLabel = null!, _rankLabel = null!;
    [Bound] Button _helpBookButton = null!;
    HelpBookElement? _helpBookElement;

    public static UserRaidRewardDialog Create(Action<bool>? resultAction, string rank, string reward)
    {
        var dialog = Create<UserRaidRewardDialog>("GELM/UserRaid/UserRaidRewardDialog", CanvasManager.Layer.Dialog, resultAction,
            StringTable.GetStringTable(UserRaidRewardUI1), StringTable.GetStringTable(OkUI1), BackgroundType.Tint);
        dialog._rankTitleLabel.Value = StringTable.GetStringTable(UserRaidRewardUI2);
        dialog._rankLabel.Value = rank;
        dialog.messageText.Value = reward;
        dialog.SetHelpBookElement(UiWindowNameEnum.UserRaidRewardWindow);
        return dialog;
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Wire(_helpBookButton, OnClickHelpBook);
    }

    void SetHelpBookElement(UiWindowNameEnum windowId)
    {
        _helpBookElement = GlobalResources.instance.helpBookData.Find(windowId);
        _helpBookButton.Object.Active = _helpBookElement is not null;
    }

    // Hides the dialog while the player reads the help.
    void OnClickHelpBook()
    {
        Object.Active = false;
        HelpContentExec.Create(_ => Object.Active = true, _helpBookElement!);
    }
}
