namespace GELM;

public sealed class AccountListCell : Component
{
    [Bound] Toggle _toggle = null!;
    [Bound] Text _accountNameText = null!;

    public int accountNo { get; private set; }

    public Toggle toggle => _toggle;

    public void Show(int accountNo, string name)
    {
        this.accountNo = accountNo;
        _accountNameText.Value = name;
    }
}
