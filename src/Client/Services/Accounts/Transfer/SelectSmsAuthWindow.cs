using Morvik.Context;

namespace GELM;

/// <summary>
/// Asks whether to transfer this device's account to another device, or another device's account to this one. If the player closes the
/// window, there is no callback.
/// </summary>
public sealed class SelectSmsAuthWindow : TextDialogBase<SelectSmsAuthWindow.SmsAuthType>
{
    public enum SmsAuthType { Unknown, Calling, Register }

    [Bound] Text _faqButtonText = null!, _callingButtonText = null!, _registerButtonText = null!;
    [Bound] Button _faqButton = null!, _callingButton = null!, _registerButton = null!, _closeButton = null!;

    public static SelectSmsAuthWindow Create(Action<SmsAuthType> onSelectInheritingType)
    {
        var window = UIUtil.CreatePanelUI<SelectSmsAuthWindow>("GELM/Inheriting/SelectSmsAuthWindow", CanvasManager.Layer.SceneUI);
        window.resultAction = onSelectInheritingType;
        window.SetBackgroundType(BackgroundType.Tint);
        return window;
    }

    public override void SelectFirstObject() => _callingButton.Select();

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void RegistEvent()
    {
        titleText.Value = StringTable.LoginUI13;
        messageText.Value = StringTable.LoginUI14;
        _faqButtonText.Value = StringTable.LoginUI15;
        _callingButtonText.Value = StringTable.LoginUI16;
        _registerButtonText.Value = StringTable.LoginUI17;
        Wire(_callingButton, () => Answer(SmsAuthType.Calling));
        Wire(_registerButton, () => Answer(SmsAuthType.Register));
        Wire(_closeButton, Close);
        Wire(_faqButton, () =>
        {
            ZovAuthService.OpenFaqWebPage();
            Close();
        });
    }
}
