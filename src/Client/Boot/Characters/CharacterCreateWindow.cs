using GELM.Preview;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the new character and lets the player choose between man and woman.</summary>
public sealed class CharacterCreateWindow : UIPanel
{
    [Bound] Button _backButton = null!, _okButton = null!, _maleButton = null!, _femaleButton = null!;
    [Bound] Text _titleLabel = null!, _backButtonLabel = null!, _okButtonLabel = null!, _maleButtonLabel = null!, _femaleButtonLabel = null!;
    [Bound] AvatarViewer _viewer = null!;

    SceneObject? _lastSelected;

    public GameEvent onClickBack => _backButton.OnClick;
    public GameEvent onClickOk => _okButton.OnClick;
    public GameEvent onClickMale => _maleButton.OnClick;
    public GameEvent onClickFemale => _femaleButton.OnClick;

    public void SelectMale() => Select(_maleButton, _femaleButton);

    public void SelectFemale() => Select(_femaleButton, _maleButton);

    public TaskHandle SetPreview(AvatarDisplay appearance) => _viewer.PreviewStart(appearance);

    public void Gesture(int emotionNo) => _viewer.Gesture(emotionNo);

    public void SetEnableBack(bool enable) => _backButton.Object.Active = enable;

    public override bool OnBackKey()
    {
        if (_backButton.Object.Active)
            _backButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => (IsChosen(_femaleButton) ? _femaleButton : _maleButton).Select();

    public override void SelectCancelObject()
    {
        if (_backButton.Object.Active)
            _backButton.Select();
    }

    protected override void OnCreate()
    {
        _titleLabel.Value = StringTable.GetStringTable(CharacterCreateUI27);
        _backButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI11);
        _okButtonLabel.Value = StringTable.GetStringTable(CharacterSelectUI6);
        _maleButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI5);
        _femaleButtonLabel.Value = StringTable.GetStringTable(CharacterCreateUI6);
        foreach (var choice in (Button[])[_maleButton, _femaleButton])
            choice.OnClick.Add(() => GoOnFrom(choice));
        _okButton.Navigation.Up = _femaleButton;
    }

    protected override void OnStart() => _viewer.enablePreview = true;

    // With keys and pad, the sex is chosen by moving the selection between the two buttons. A selection that is only restored after a
    // dialog must not count as a choice.
    protected override void OnUpdate()
    {
        var selected = EventSystem.Current?.Selected;
        var (chosen, other) = IsChosen(_femaleButton) ? (_femaleButton, _maleButton) : (_maleButton, _femaleButton);
        if (CanvasManager.instance.isButtonMode && _lastSelected == chosen.Object && selected == other.Object)
            other.OnClick.Raise();
        _lastSelected = CanvasManager.instance.focusedUIPanel == this ? selected : null;
    }

    void GoOnFrom(Button choice)
    {
        if (IsChosen(choice))
            CanvasManager.instance.LeadTo(_okButton);
    }

    static bool IsChosen(Button choice) => choice.Get<SelectBar>() is { selected: true };

    static void Select(Button chosen, Button other)
    {
        SelectBar.Select(chosen, true);
        SelectBar.Deselect(other);
    }
}
