namespace GELM;

/// <summary>Tells dead players how it goes on, and offers what they can choose.</summary>
public sealed class HomePointReturnDialog : UIPanel
{
    [Bound] Text _titleText = null!, _messageText = null!, _remainTimeText = null!;
    [Bound] SceneObject _buttonsRoot = null!;
    [Bound] Button _itemBuyButton = null!, _returnButton = null!;
    [Bound] Text _itemBuyButtonText = null!, _returnButtonText = null!;

    public Text titleText => _titleText;
    public Text messageText => _messageText;
    public Text remainTimeText => _remainTimeText;
    public SceneObject buttonsRoot => _buttonsRoot;
    public Button itemBuyButton => _itemBuyButton;
    public Text itemBuyButtonText => _itemBuyButtonText;
    public Button returnButton => _returnButton;
    public Text returnButtonText => _returnButtonText;

    public override bool OnBackKey()
    {
        if (_returnButton.Object.ActiveInHierarchy)
            _returnButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => Select(_itemBuyButton.Object.ActiveInHierarchy ? _itemBuyButton : _returnButton);

    public override void SelectCancelObject() => Select(_returnButton);

    static void Select(Button button)
    {
        if (button.Object.ActiveInHierarchy && button.Enabled)
            button.Select();
    }
}
