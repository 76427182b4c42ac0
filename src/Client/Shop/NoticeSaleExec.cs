/// <summary>Shows that the shop has a sale for beginners. Nothing is on sale yet.</summary>
public sealed partial class NoticeSaleExec : Component
{
    /// <summary>A check runs.</summary>
    public bool isExecNow { get; private set; }

    public void CheckNoticeSale(FieldElement checkField)
    {
    }

    public void ResetIcon()
    {
    }
}
