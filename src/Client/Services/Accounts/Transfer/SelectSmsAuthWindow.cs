using System.Collections;
using Morvik.Context;

namespace GELM;

/// <summary>Asks whether the account of this device goes to another one, or one comes from there.</summary>
public sealed class SelectSmsAuthWindow : UIPanel
{
    public enum SmsAuthType { Unknown, Calling, Register }

    [Bound] private Text _titleText = null!, _messageText = null!, _faqButtonText = null!, _callingButtonText = null!, _registerButtonText = null!;
    [Bound] private Button _faqButton = null!, _callingButton = null!, _registerButton = null!, _closeButton = null!;

    public GameEvent<SmsAuthType> onSelectInheritingType { get; } = new();

    /// <summary>Ends when the window is closed. Without a choice the callback does not run.</summary>
    public static IEnumerator ShowWindow(Action<SmsAuthType> callback)
    {
        var window = UIUtil.CreatePanelUI<SelectSmsAuthWindow>("GELM/Inheriting/SelectSmsAuthWindow", CanvasManager.Layer.SceneUI);
        window.onSelectInheritingType.Add(callback);
        yield return new Until(() => !window.Exists());
    }

    public override bool OnBackKey()
    {
        Object.Destroy();
        return true;
    }

    public override void SelectFirstObject() => _callingButton.Select();

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        (_titleText.Value, _messageText.Value, _faqButtonText.Value) = (StringTable.LoginUI13, StringTable.LoginUI14, StringTable.LoginUI15);
        (_callingButtonText.Value, _registerButtonText.Value) = (StringTable.LoginUI16, StringTable.LoginUI17);
        _callingButton.OnClick.Add(() => Select(SmsAuthType.Calling));
        _registerButton.OnClick.Add(() => Select(SmsAuthType.Register));
        _faqButton.OnClick.Add(() =>
        {
            ZovAuthService.OpenFaqWebPage();
            Object.Destroy();
        });
        _closeButton.OnClick.Add(() => Object.Destroy());
    }

    private void Select(SmsAuthType type)
    {
        onSelectInheritingType.Raise(type);
        Object.Destroy();
    }
}
