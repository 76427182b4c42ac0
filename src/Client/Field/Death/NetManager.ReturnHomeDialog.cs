public partial class NetManager
{
    /// <summary>What a dead player is being asked.</summary>
    public HomePointReturnControl? returnHomeDialog;

    void DestroyReturnHomeDialog()
    {
        if (returnHomeDialog.Exists())
            returnHomeDialog.Object.DestroyNow();
        returnHomeDialog = null;
    }
}
