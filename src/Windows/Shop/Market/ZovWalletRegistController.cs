/*
 * Carries out the dialogue for registering a wallet address. Execute, which is registered for an
 * NPC type, puts the controller on a temporary object and runs Regist. Regist fetches the current
 * address, wires up a ZovWalletRegistWindow and loops until an address is accepted, the player
 * cancels or the window is gone. The button handlers only set isFinish; the loop waits on it and
 * does the work.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets the player register the address of a wallet outside of the game, to which rewards are sent.</summary>
public sealed class ZovWalletRegistController : Component
{
    public string? currentId { get; private set; }

    static string addressPrefix => GlobalResources.instance.constData.walletAddressPrefix;
    static int addressLength => GlobalResources.instance.constData.walletAddressLength;

    public static IEnumerator Execute()
    {
        var controller = new SceneObject(nameof(ZovWalletRegistController)).Add<ZovWalletRegistController>();
        try
        {
            yield return controller.Regist();
        }
        finally
        {
            // Removes the temporary object even if Regist ends with an exception.
            controller.Object.Destroy();
        }
    }

    /// <summary>
    /// The comparison is ordinal, so case counts: with prefix "ab" and length 6, "ab1234" passes
    /// while "AB1234" and "ab123" fail.
    /// </summary>
    public static bool CheckIdRule(string idText) => idText.Length == addressLength && idText.StartsWith(addressPrefix, StringComparison.Ordinal);

    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.ZovWalletRegist, (_, _) => Execute());

    public IEnumerator Regist()
    {
        yield return CommonApi.RegisteredAddressVirtualCurrencyRequest(reply => currentId = reply.address);
        var window = ZovWalletRegistWindow.Create();
        // Null means no click yet, false cancel and true OK.
        bool? isFinish = null;
        // An empty warning is not null, so OK stays disabled, without any text, until an address
        // has been entered.
        window.Judge("");
        window.currentIdText.Value = string.IsNullOrEmpty(currentId) ? Text(ZovWalletRegistUI6) : currentId;
        // Equality is tested first, since the current address would normally pass the format rule
        // as well.
        window.newIdInputField.OnEndEdit.Add(text => window.Judge(text == currentId ? Text(ZovWalletRegistUI8) : CheckIdRule(text) ? null : Text(ZovWalletRegistUI7)));
        window.cancelButton.OnClick.Add(() => isFinish = false);
        window.okButton.OnClick.Add(() => isFinish = true);
        try
        {
            while (true)
            {
                // Without this reset, the true left from a refused attempt would end the wait at
                // once and send the address again.
                isFinish = null;
                // Waits for a click on a button. A lost connection destroys the window, which ends the wait as well.
                yield return new Until(() => isFinish is not null || !window.Exists());
                if (isFinish is not true || !window.Exists())
                    yield break;
                // Starts as a failure, so that a request without a reply leads to the error
                // dialog.
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.AddressVirtualCurrencyRequest(reply => result = reply.result, window.newIdInputField.Text);
                if (!window.Exists())
                    yield break;
                window.Object.Active = false;
                var isRegistered = result == GAMEAPIRESULT_OK;
                yield return isRegistered ? OkDialog.Tell(Common_Confirm_Title, ZovWalletRegistUI9) : OkDialog.Tell(Common_Error_Title, ZovWalletRegistUI10);
                if (isRegistered || !window.Exists())
                    yield break;
                // Reached only after a failure; the same window returns for another try.
                window.Object.Active = true;
            }
        }
        finally
        {
            if (window.Exists())
                window.Object.Destroy();
        }
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
