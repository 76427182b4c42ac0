/// <summary>Button that opens the menu for furnishing a room.</summary>
public sealed class RoomEditIcon : Component
{
    [Bound] Text _label = null!;
    [Bound] Button _button = null!;

    public MenuIconDatas.IconKind type { get; private set; }

    public static RoomEditIcon Create(MenuIconDatas.IconKind type)
    {
        var icon = UIUtil.CreateUI<RoomEditIcon>("GELM/MyRoom/RoomEditIcon");
        icon.type = type;
        icon._label.Value = MenuIcon.GetIconName(type);
        return icon;
    }

    /// <summary>
    /// The handler reads the type at the moment of the click, so Create can set it after CreateUI
    /// has returned.
    /// </summary>
    protected override void OnCreate() => _button.OnClick.Add(() =>
    {
        // Ignores clicks while the player is dead. Without a player controller the check passes
        // too.
        if (PlayerController.inst is not { isDead: true })
            MenuIconExec.IconClickAction(type, forceExec: false);
    });
}
