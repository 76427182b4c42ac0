using MyRoomEdit;
using static MenuIconDatas;
using static StringTable.TableData;

/// <summary>An icon on the main screen that points the player to news or offers an action.</summary>
public sealed class MenuIcon : ButtonControlBase<MenuIcon>
{
    [Bound] Image _image = null!;
    [Bound] Text _label = null!;
    [Bound] Image _notify = null!;
    [Bound] SceneObject _questKey = null!;

    public IconKind type { get; private set; }
    public int createId { get; private set; }

    /// <summary>Whether the icon is marked as new, because the player has not looked at it yet.</summary>
    public bool notifyMarkEnable
    {
        get => _notify.Enabled;
        set => _notify.Enabled = value;
    }

    /// <summary>Whether the player is in a house. The icon for returning to the town square has another name there.</summary>
    public static bool IsInHome => NetManager.inst.channelFieldNo > 0 && MyRoomEditManager.GetInstance().IsMyRoom(NetManager.inst.channelFieldNo);

    public static string GetIconName(IconKind kind) => kind switch
    {
        IconKind.Mail => StringTable.GetStringTable(ShortcutIconUI1),
        IconKind.Apply => StringTable.GetStringTable(ShortcutIconUI2),
        IconKind.Achieve => StringTable.GetStringTable(ShortcutIconUI3),
        IconKind.FreeGacha => StringTable.GetStringTable(ShortcutIconUI4),
        IconKind.Sale => StringTable.GetStringTable(ShortcutIconUI8),
        IconKind.LevelUp => StringTable.GetStringTable(ShortcutIconUI9),
        IconKind.GuildRoomEdit or IconKind.MyRoomEdit => StringTable.GetStringTable(ShortcutIconUI11),
        // The caption names the mode that a click switches to, not the current one.
        IconKind.EmotionShortCutOn => StringTable.GetStringTable(RenewalMainUI6),
        IconKind.EmotionShortCutOff => StringTable.GetStringTable(ShortcutIconUI12),
        IconKind.HomeReturn when IsInHome => StringTable.BackToTown,
        IconKind.HomeReturn => StringTable.GetStringTable(ShortcutIconUI13),
        IconKind.QuestAccept or IconKind.QuestReport => StringTable.GetStringTable(ShortcutIconUI14),
        IconKind.LoginBonus => StringTable.GetStringTable(ShortcutIconUI16),
        IconKind.ChatRoom => StringTable.GetStringTable(ShortcutIconUI19),
        _ => "",
    };

    public void SetData(IconKind kind, MenuIconPanel.IconSetting setting, int createId)
    {
        type = kind;
        this.createId = createId;
        notifyMarkEnable = setting.informMarkType == MenuIconPanel.InformMarkType.Normal;
        _questKey.Active = kind is IconKind.QuestAccept or IconKind.QuestReport;
        ShowAs(kind, setting);
    }

    /// <summary>Shows the name and picture of another kind of icon. The action of this icon stays the same.</summary>
    public void ShowAs(IconKind kind, MenuIconPanel.IconSetting setting)
    {
        _label.Value = GetIconName(kind);
        SpritePackManager.instance.GetSprite(_image, SpritePackManager.AtlasType.MainUI, setting.textureName);
    }
}
