/*
 * Shows one account in the list and keeps its number, so that the handler of the toggle can tell
 * which account was selected.
 */
namespace GELM;

public sealed class AccountListCell : Component
{
    [Bound] Text _accountNameText = null!;

    public int accountNo { get; private set; }

    [field: Bound] public Toggle toggle { get; } = null!;

    public void Show(int accountNo, string name)
    {
        this.accountNo = accountNo;
        _accountNameText.Value = name;
    }
}
