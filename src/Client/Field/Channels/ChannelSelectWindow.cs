/// <summary>Window for choosing a channel (one of several parallel copies of a map), and on the title screen also a game world.</summary>
public sealed class ChannelSelectWindow : UIPanel
{
    const int FullLoad = 100;

    [Bound] Text _titleText = null!, _worldButtonText = null!;
    [Bound] Button _okButton = null!, _closeButton = null!, _worldButton = null!, _helpbookButton = null!;
    [Bound] ScrollView _scroll = null!;
    [Bound] ChannelSelectBar _barTemplate = null!;

    readonly List<ChannelSelectBar> _barList = [];
    Param param;
    int worldIndex;
    HelpBookElement? helpBookElement;

    public struct Param
    {
        /// <summary>Whether the window was opened from the title screen, before a character was chosen.</summary>
        public bool fromTitle;
        public bool worldSelect;
        public int nowChannelNo;
        public ChannelSelectControl.WorldAndChannel[] worldChannels;

        /// <summary>World group and channel of the last login; 0 for none.</summary>
        public int prevSelectGroupNo, prevSelectChannelNo;
    }

    /// <summary>Raised when the player confirms the choice. The values are the ID of the world's group and the channel.</summary>
    public GameEvent<int, MobfieldInfo> onClickOkay { get; } = new();
    public GameEvent onClickClose => _closeButton.OnClick;

    ChannelSelectBar? selectBar => _barList.Find(bar => bar.Object.Active && bar.toggle.IsOn);
    ChannelSelectControl.WorldAndChannel world => param.worldChannels.ElementAtOrDefault(worldIndex);

    public static ChannelSelectWindow Create() =>
        UIUtil.CreatePanelUI<ChannelSelectWindow>("GELM/ChannelSelect/ChannelSelectWindow", CanvasManager.Layer.Dialog);

    public void SetInfo(Param param)
    {
        this.param = param;
        var offersWorlds = param is { fromTitle: true, worldSelect: true };
        _worldButton.Object.Active = offersWorlds;
        worldIndex = offersWorlds ? Math.Max(0, Array.FindIndex(param.worldChannels, entry => entry.groupNo == param.prevSelectGroupNo)) : 0;
        _titleText.Value = Title();
        helpBookElement = param.fromTitle ? null : FindHelpBook();
        _helpbookButton.Object.Active = helpBookElement is not null;
        ShowWorld(param.fromTitle ? param.prevSelectChannelNo : 0);
    }

    public override bool OnBackKey()
    {
        _closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => (_okButton.Object.Active ? _okButton : (Selectable?)selectBar?.toggle ?? _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        _barTemplate.Object.Active = false;
        _worldButton.OnClick.Add(OnClickWorld);
        _okButton.OnClick.Add(OnClickOkay);
        _helpbookButton.OnClick.Add(OnClickHelpbook);
    }

    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    static HelpBookElement? FindHelpBook() =>
        GlobalResources.instance.contentInviteData.Find((int)UiWindowNameEnum.ChannelSelectWindow) is { isEnable: true } link
            ? GlobalResources.instance.helpBookData.Find(link.help_book_id) : null;

    string Title()
    {
        if (param.fromTitle)
            return StringTable.GetStringTable(param.worldSelect ? StringTable.TableData.ConnectWorldSelectUI1 : StringTable.TableData.ChannelSelectUI1);
        var title = StringTable.GetStringTable(StringTable.TableData.ChannelSelectUI11);
        return param.worldSelect && param.worldChannels.Length > 0 ? $"{title}[{world.worldName}]" : title;
    }

    void ShowWorld(int channel)
    {
        _worldButtonText.Value = world.worldName ?? "";
        var infos = world.infos ?? [];
        var fieldName = infos.Length > 0 ? GlobalResources.instance.fieldData.Find(infos[0].field_no)?.field_jname ?? "" : "";
        while (_barList.Count < infos.Length)
            _barList.Add(NewBar());
        for (var i = 0; i < _barList.Count; i++)
        {
            _barList[i].Object.Active = i < infos.Length;
            if (i < infos.Length)
                _barList[i].SetInfo(fieldName, infos[i], !param.fromTitle && infos[i].channel == param.nowChannelNo);
        }
        for (var i = 0; i < infos.Length; i++)
            _barList[i].toggle.Navigation.Down = i == infos.Length - 1 ? _okButton : null;
        ShowOkay();
        if (infos.Length == 0)
            return;
        var bar = _barList[Math.Max(0, Array.FindIndex(infos, info => info.channel == channel))];
        bar.toggle.IsOn = true;
        GelmUtil.ScrollToChil(_scroll, bar.Object, 1);
    }

    ChannelSelectBar NewBar()
    {
        var bar = _barTemplate.AddCopy();
        bar.toggle.Group = _scroll.Get<ToggleGroup>();
        bar.toggle.OnValueChanged.Add(_ => ShowOkay());
        bar.GetOrAddComponent<PressedByFocus>().next = _okButton;
        return bar;
    }

    /// <summary>Shows the OK button only for channels that are not full and are not the player's current one.</summary>
    void ShowOkay() => _okButton.Object.Active = selectBar is { mobFieldInfo: { connection_status_percent: < FullLoad } info }
        && info.channel != param.nowChannelNo;

    void OnClickWorld()
    {
        worldIndex = worldIndex + 1 < param.worldChannels.Length ? worldIndex + 1 : 0;
        ShowWorld(0);
    }

    void OnClickOkay()
    {
        if (selectBar is { } bar)
            onClickOkay.Raise(world.groupNo, bar.mobFieldInfo);
    }

    // The window is hidden while the player reads the help.
    void OnClickHelpbook()
    {
        UIUtil.Visible(this, false);
        HelpContentExec.Create(_ => UIUtil.Visible(this, true), helpBookElement!);
    }
}
