using SystemExtension.GameNumber;

namespace PaidShop;

/// <summary>The upper edge of the shop, with the title, the player's coins, and the buttons to go back or close.</summary>
public sealed class PaidShopFrameArea : Component
{
    public enum ButtonType { Non, Close, Back }

    [Bound] Button closeButton = null!;
    [Bound] Button killButton = null!;
    [Bound] Text freeGemTitleText = null!;
    [Bound] Text freeGemValueText = null!;
    [Bound] Text paidGemTitleText = null!;
    [Bound] Button addPaidGemButton = null!;
    [Bound] Text paidGemValueText = null!;
    [Bound] Text ticketTitleText = null!;
    [Bound] Text ticketValueText = null!;
    [Bound] Text titleText = null!;
    [Bound] Image backImage = null!;
    [Bound] Image closeImage = null!;
    [Bound] SceneObject freeGemRoot = null!;
    [Bound] SceneObject paidGemRoot = null!;
    [Bound] SceneObject ticketRoot = null!;
    [Bound] SceneObject loadingImageRoot = null!;

    public Button close => closeButton;
    public GameEvent onClickClose => closeButton.OnClick;
    public GameEvent onClickKill => killButton.OnClick;
    public GameEvent onClickAddPaidGem => addPaidGemButton.OnClick;

    public void SetTitle(string title) => titleText.Value = title;

    public void SetBackButton(ButtonType type)
    {
        closeImage.Object.Active = type == ButtonType.Close;
        backImage.Object.Active = type == ButtonType.Back;
        closeButton.Interactable = type != ButtonType.Non;
    }

    public void SetGemTitle(string freeGem, string paidGem, string ticket)
    {
        freeGemTitleText.Value = freeGem;
        paidGemTitleText.Value = paidGem;
        ticketTitleText.Value = ticket;
    }

    public void SetGemValue(int freeGem, int paidGem, int ticket)
    {
        freeGemValueText.Value = freeGem.FreeGemCountText();
        paidGemValueText.Value = paidGem.PaidGemCountText();
        ticketValueText.Value = ticket.FreeGemCountText();
    }

    public void SetGemEnable(bool gemEnable, bool ticketEnable)
    {
        freeGemRoot.Active = gemEnable;
        paidGemRoot.Active = gemEnable;
        ticketRoot.Active = ticketEnable;
    }

    public void SetLoadingState(bool isLoading) => loadingImageRoot.Active = isLoading;
}
