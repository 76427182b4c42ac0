/*
 * Compares what a first home needs with what the player has, and passes clicks on without acting
 * on them. MyRoomOpenControl creates the window, fills it through the setters and adds its
 * handlers to the three events; the rules about who may buy stay there.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>Window with the price of the first home, and the player's money. The caller sets the actions of its buttons.</summary>
public sealed class MyRoomOpenWindow : UIPanel
{
    public const string Path = "GELM/MyRoomEnter/MyRoomOpenWindow";

    [Bound] Text _typeLabel = null!;
    [Bound] Text _currentLvTitleLabel = null!;
    [Bound] Text _currentLvValueLabel = null!;
    [Bound] Text _haveGoldValueLabel = null!;
    [Bound] Text _needGoldValueLabel = null!;
    [Bound] Button _enterModelRoomButton = null!;
    [Bound] Button _openRoomButton = null!;
    [Bound] Button _closeButton = null!;

    public GameEvent onClickModelRoom => _enterModelRoomButton.OnClick;
    public GameEvent onClickOpenRoom => _openRoomButton.OnClick;
    public GameEvent onClickClose => _closeButton.OnClick;

    /// <summary>Name of the kind of home.</summary>
    public string typeName { set => _typeLabel.Value = value; }

    /// <summary>
    /// Having exactly the price is enough. With a price of 5000 and 3000 in hand, only the second
    /// amount is marked, as not sufficient.
    /// </summary>
    public void SetGold(long needGold, long haveGold)
    {
        _needGoldValueLabel.Value = GetStringTable(MyRoomEnterUI4, needGold);
        _haveGoldValueLabel.Value = NeedText.Mark(GetStringTable(MyRoomEnterUI4, haveGold), haveGold >= needGold);
    }

    public void SetLv(int needLv, int currentLv)
    {
        _currentLvTitleLabel.Value = GetStringTable(MyRoomEnterUI26, needLv);
        _currentLvValueLabel.Value = NeedText.Mark($"{currentLv}", currentLv >= needLv);
    }

    /// <summary>
    /// A missing sample home hides its button, while a purchase that is not possible leaves the
    /// button visible but inactive.
    /// </summary>
    public void SetModelRoomEnable(bool enabled) => _enterModelRoomButton.Object.Active = enabled;
    public void SetOpenRoomEnable(bool enabled) => _openRoomButton.Interactable = enabled;

    /// <summary>
    /// The count is shared, so each increase needs its matching decrease in OnDisable.
    /// </summary>
    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    public override bool OnBackKey()
    {
        // Takes the same path as a click, so the owner's handler can still refuse to close while
        // it is busy.
        _closeButton.OnClick.Raise();
        return true;
    }

    /// <summary>
    /// Depends on SetOpenRoomEnable having been called; if buying is impossible, the focus goes to
    /// the close button.
    /// </summary>
    public override void SelectFirstObject() => (_openRoomButton.Interactable ? _openRoomButton : _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();
}
