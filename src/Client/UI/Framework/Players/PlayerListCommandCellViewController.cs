namespace GELM;

public class PlayerListCommandCellViewController : PlayerListCellViewController
{
    public new virtual PlayerListCommandCellView contentView
    {
        get => (PlayerListCommandCellView)base.contentView;
        set => base.contentView = value;
    }

    public static new PlayerListCommandCellViewController Create() =>
        Create<PlayerListCommandCellViewController>("GELM/Player/PlayerListCommandCellView");

    /// <summary>
    /// Replaces the buttons on the card. There is one button for each name; a click passes the button's index to the callback.
    /// </summary>
    public virtual void SetCommand(IReadOnlyList<string> commandNames, Action<int, PlayerListCellViewController> dest)
    {
        contentView.buttonArea.Object.ClearCopies();
        for (var i = 0; i < commandNames.Count; i++)
        {
            var index = i;
            var button = contentView.buttonTemplate.AddCopy(contentView.buttonArea.Object);
            button.GetBelow<Text>()!.Value = commandNames[i];
            button.GetBelow<Button>()?.OnClick.Add(() => dest(index, this));
        }
    }
}
