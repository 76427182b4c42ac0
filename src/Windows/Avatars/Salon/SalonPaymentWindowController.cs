/*
 * Runs the payment page of the salon: it lists what each changed option costs and buys the options
 * for money and items, or with a makeup stone. After Create, Initialize must supply the salon and
 * voice data and load the player's money and items; InfoUpdate then redraws the page from these.
 * Both buy buttons lead to BuyFlow, which pays through SalonPaymentDataObject, calls InfoUpdate
 * again and may close the window.
 */
using System.Collections;
using Morvik.Salon;
using Morvik.Voice;
using SystemExtension.GameNumber;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Lists the picked options with their prices, and lets the player pay.</summary>
public sealed class SalonPaymentWindowController : FrameContentViewControllerAbstract
{
    readonly SalonPaymentDataObject m_paymentData = new();
    readonly List<SalonPriceCellView> m_priceCellList = [];
    SalonDataObject m_salonData = null!;
    VoiceDataObject m_voiceData = null!;
    SalonPaymentContentView m_view = null!;
    SalonWindowManager m_manager = null!;

    public SalonPaymentContentView View => m_view;

    /// <summary>Item that pays for any change of appearance; null if the game has none.</summary>
    static ItemElement? MakeupStone =>
        GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.hairSalonMakeupStoneNo);

    public static SalonPaymentWindowController Create(SceneObject viewArea, SalonWindowManager manager)
    {
        var view = UIUtil.CreateUI<SalonPaymentContentView>(SalonPaymentContentView.resourcePath, viewArea);
        var page = view.Object.Add<SalonPaymentWindowController>();
        page.m_view = view;
        page.m_manager = manager;
        return page;
    }

    /// <summary>
    /// Run this once per page, before InfoUpdate: a second call would add both click handlers
    /// again.
    /// </summary>
    public IEnumerator Initialize(SalonDataObject salonData, VoiceDataObject voiceData)
    {
        m_salonData = salonData;
        m_voiceData = voiceData;
        m_view.noneText.Value = GetStringTable(HairSalonMenuUI27);
        m_view.payButtonText.Value = GetStringTable(HairSalonMenuUI9);
        m_view.stonePayButtonText.Value = GetStringTable(HairSalonMenuUI22);
        m_view.payButton.OnClick.Add(NormalBuyTask);
        m_view.stonePayButton.OnClick.Add(AcBuyTask);
        yield return m_paymentData.Initialize();
    }

    public void InfoUpdate()
    {
        var hasItems = m_paymentData.IsHaveItem(m_salonData, out var needItems);
        // A changed voice alone enables this button but not the one for the stone, because
        // ChangeAvatarTask sends no request for appearance then. If no items are needed, hasItems
        // is true, and money equal to the price is enough.
        m_view.payButton.Interactable = (m_salonData.IsChangeAny || m_voiceData.IsChangeVoice) && hasItems && m_paymentData.HaveMoney >= m_salonData.NeedMoney;
        m_view.stonePayButton.Interactable = m_salonData.IsChangeAny && MorvikSetting.Instance.HasShop;
        CreatePriceView(needItems);
        m_view.viewer.PreviewStart(m_salonData.EditAvatar);
    }

    void CreatePriceView(Dictionary<int, bool> needItems)
    {
        // InfoUpdate runs each time the page opens and after each payment, so the old lines must
        // go first or they would pile up.
        foreach (var line in m_priceCellList)
            line.Object.Destroy();
        m_priceCellList.Clear();
        foreach (var slot in m_salonData.GetEditSalonData.Where(slot => slot.IsChanged))
        {
            var pick = slot.Element!;
            var name = SalonUtil.GetSalonItemName(slot.Type, slot.Element!.ID);
            // The lookup throws if the item number is missing, so needItems must cover each
            // changed slot whose item exists. Bag and garage count together: 2 pieces in one and 1
            // in the other turn a need of 3 green.
            if (GlobalResources.instance.itemData.Find(pick.ItemNo) is { } item)
                name += $"\n<size=20><color={(needItems[pick.ItemNo] ? "green" : "red")}>{item.jpName.KeyCountText(pick.ItemCount)}</color></size>";
            AddLine(SalonUtil.GetSalonCategoryName(slot.Type), name, pick.Price);
        }
        if (m_voiceData.IsChangeVoice)
            AddLine(GetStringTable(HairSalonMenuUI26), VoiceDataObject.GetVoicePackName(m_voiceData.VoicePackID), 0);

        var price = m_salonData.NeedMoney;
        var money = m_paymentData.HaveMoney;
        // Counts the lines only after the voice line was added, so a changed voice alone also
        // hides this text.
        m_view.noneText.Object.Active = m_priceCellList.Count == 0;
        m_view.totalMoneyView.leftText.Value = GetStringTable(HairSalonMenuUI21);
        m_view.totalMoneyView.rightText.Value = price.MoneyText().MoneyPrefixed();
        m_view.haveMoneyView.leftText.Value = GetStringTable(HairSalonMenuUI8);
        m_view.haveMoneyView.rightText.Value = NeedText.Mark(money.MoneyText().MoneyPrefixed(), money >= price);
        // Decides whether the button is visible; InfoUpdate decides whether it can be pressed.
        // Picks with price 0 and no needed items leave nothing for a stone to pay, so the button
        // disappears.
        m_view.stonePayButton.Object.Active = MakeupStone is not null && (price > 0 || needItems.Count > 0);
    }

    void AddLine(string kind, string name, int price)
    {
        var line = SalonPriceCellView.Create(m_view.contentArea);
        line.leftText.Value = $"<size=20>{kind}</size>\n{name}";
        line.rightText.Value = price.MoneyText().MoneyPrefixed();
        m_priceCellList.Add(line);
    }

    void NormalBuyTask() => YesNoDialog.Create(isYes =>
    {
        if (isYes)
            StartTask(BuyFlow(useStone: false));
    }, GetStringTable(HairSalonMenuUI9), GetStringTable(HairSalonMenuUI10));

    /// <summary>
    /// The stone is bought first, in its own dialog. An empty result means that nothing was bought,
    /// and then BuyFlow does not start.
    /// </summary>
    void AcBuyTask()
    {
        if (MakeupStone is { } stone && MorvikSetting.Instance.HasShop)
            StartTask(WebItemBuyAndReceiveControl.Create(bought =>
            {
                if (bought.Length > 0)
                    StartTask(BuyFlow(useStone: true));
            }, ProductSituationCodeType.hair_salon, stone, GetStringTable(HairSalonMenuUI22), withGarage: true));
    }

    // Buys the picked options, and asks whether to stay in the salon. The window cannot be closed before the player has answered.
    IEnumerator BuyFlow(bool useStone)
    {
        // Stays true if the payment fails, so that the window remains open and the player can try
        // again.
        var isStaying = true;
        using (taskBlockGroup.Block())
        {
            // Counts as failed until ChangeAvatarTask reports otherwise.
            var result = ServerApiResult.GAMEAPIRESULT_FAIL;
            yield return m_paymentData.ChangeAvatarTask(answer => result = answer, useStone, m_salonData, m_voiceData);
            // Redraws after a failure too, since ChangeAvatarTask changes the voice before it
            // requests the appearance.
            InfoUpdate();
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                yield return OkDialog.Tell(PvRoomDetailUI20, PvRoomDetailUI20);
            else
            {
                UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
                yield return YesNoDialog.Create(answer => isStaying = answer, GetStringTable(HairSalonMenuUI25), GetStringTable(HairSalonMenuUI11),
                    GetStringTable(HairSalonMenuUI12), GetStringTable(HairSalonMenuUI13));
            }
        }
        // Waits until the using block has ended, because closing is blocked inside it.
        if (!isStaying)
            m_manager.Close();
    }
}
