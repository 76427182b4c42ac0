/*
 * Runs the bank window, whose deposit and withdrawal pages share one amount, inputMoney.
 * StartWindow loads limits, fee and balances before it adds the pages, because OnStartContent
 * copies them into texts and handlers. Finished input goes through Read, and the plus and minus
 * buttons through RoundAbove and RoundBelow; all of them end in ShowMoney, which limits the amount
 * and sets the state of the OK button. That button starts MoveTask, which lets Move ask, send and
 * report, and goes back only after success.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window of the bank, which stores players' money and charges a fee for deposits.</summary>
public sealed class GoldWarehouseController : FrameWindowController
{
    /// <summary>
    /// StartWindow overwrites this and minDepositMoney with the game's constants before a page
    /// shows them.
    /// </summary>
    long maxStoreMax = 10_000_000_000;

    /// <summary>Fee for deposits, in percent.</summary>
    int depositCommission = 5;
    int minDepositMoney = 100;

    /// <summary>
    /// Money in the bank, and money that the character carries. Only UpdateMoney writes them, so
    /// they are as old as its last call.
    /// </summary>
    long balanceMoney, haveMoney;

    /// <summary>Amount that the player wants to deposit or withdraw.</summary>
    long inputMoney;

    /// <summary>
    /// The values double as category ids, and OnStartContent casts the id back.
    /// </summary>
    public enum Category { Deposit, Withdraw }

    public override string frameTitle => Text(GoldWarehouseUI1);

    /// <summary>
    /// Needs a selected category whose page is loaded; before that, access throws.
    /// </summary>
    GoldWarehouseContentView page => (GoldWarehouseContentView)currentCategoryInfo!.contentView!;

    public static GoldWarehouseController Create(FrameWindowNavigation? navi = null) => Create<GoldWarehouseController>(navi);

    public override void OnStartContent(CategoryInfo info)
    {
        var isDeposit = (Category)info.id == Category.Deposit;
        // An amount entered on the other page must not carry over, as it was checked against other
        // bounds.
        inputMoney = 0;
        page.inputTitleText.Value = Text(isDeposit ? GoldWarehouseDepositUI4 : GoldWarehouseDrawerUI2);
        page.placeholderText.Value = Text(isDeposit ? GoldWarehouseDepositUI5 : GoldWarehouseDrawerUI3);
        page.balanceTitleText.Value = Text(GoldWarehouseUI5);
        page.haveMoneyTitleText.Value = Text(GoldWarehouseUI6);
        page.okButtonText.Value = Text(GoldWarehouseUI7);
        // Without a fee the minimum is not mentioned either, although it still applies through the
        // bounds below.
        var fee = isDeposit && depositCommission > 0 ? StringTable.GetStringTable(GoldWarehouseDepositUI6, depositCommission, Money(minDepositMoney)) : "";
        page.cautionText.Value = fee + StringTable.GetStringTable(GoldWarehouseUI4, Money(maxStoreMax));
        page.balanceText.Value = Money(balanceMoney).MoneyPrefixed();
        page.haveMoneyText.Value = Money(haveMoney).MoneyPrefixed();
        // The handlers below capture these bounds, so a later change of the balances does not
        // reach them until the page is started again.
        var (least, most) = isDeposit ? (minDepositMoney, haveMoney) : (1, balanceMoney);
        // During typing only the button reacts. The text and inputMoney stay as they are until
        // editing ends, so half-typed numbers are not raised to the minimum.
        page.inputField.OnValueChanged.Add(text => page.okButton.Interactable = Read(text) is { } amount && amount >= least && amount <= most);
        page.inputField.OnEndEdit.Add(text => OnMoneyInput(text, least, most));
        page.lessButton.onClick.Add(() => ShowMoney(RoundBelow(inputMoney), least, most));
        // Plus stops at what the player has, but does not lower a larger typed amount. With 2500
        // available, 2000 goes to 2500 instead of 3000, while a typed 5000 stays 5000.
        page.moreButton.onClick.Add(() => ShowMoney(Math.Min(RoundAbove(inputMoney), Math.Max(inputMoney, most)), least, most));
        page.okButton.OnClick.Add(() => StartTask(MoveTask(isDeposit)));
        page.okButton.Interactable = false;
    }

    /// <summary>
    /// Runs when the module is loaded, so the NPC's window is registered without a call from
    /// elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.GoldWarehouse, _ => Create().Object, NpcServices.Ending.Release);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        var constants = GlobalResources.instance.constData;
        maxStoreMax = constants.bankStoredMax;
        minDepositMoney = constants.bankDepositMinMoney;
        yield return CommonUtilBase.WhileConnecting(UpdateFee());
        yield return CommonUtilBase.WhileConnecting(UpdateMoney());
        AddCategory((int)Category.Deposit, Text(GoldWarehouseUI2), GoldWarehouseContentView.resourcePath, UiWindowNameEnum.GoldWarehouseTaskSelectController)
            .categoryView.SetIcon("item-coin");
        AddCategory((int)Category.Withdraw, Text(GoldWarehouseUI3), GoldWarehouseContentView.resourcePath, UiWindowNameEnum.GoldWarehouseTaskSelectController)
            .categoryView.SetIcon("menu-bag");
        SelectCategoryById((int)Category.Deposit);
    }

    // Fetches the player's subscriptions again, because some may have ended since the game started.
    IEnumerator UpdateFee()
    {
        yield return PayingCourseInfo.UpdateCourseInfo(null, this);
        var courses = AccountInfo.inst.user_course_types;
        // Begins with the courses already known, which decide the fee if this request does not
        // call back.
        yield return PayingCourseInfo.GetEnableCourseType_1Day(today => courses = today, courses);
        depositCommission = PayingCourseInfo.IsCouseType_All_(courses) ? 0 : GlobalResources.instance.constData.bankDepositCommission;
    }

    /// <summary>
    /// Each balance changes only when its own reply calls back; otherwise the former amount
    /// remains.
    /// </summary>
    IEnumerator UpdateMoney()
    {
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        yield return CommonApi.BankGetStatusStart(reply => balanceMoney = reply.money);
    }

    /// <summary>Sets the amount, limited to the given bounds. If the player does not have that much, the button stays disabled.</summary>
    void OnMoneyInput(string text, long least, long most)
    {
        // Unreadable text empties the field, which disables the button. inputMoney keeps its
        // value, and plus and minus continue from there.
        if (Read(text) is { } amount)
            ShowMoney(amount, least, most);
        else
            page.ShowAmount("", isPossible: true);
    }

    // Reads numbers with separators, as the window writes them, and the full-width digits of some input methods.
    static long? Read(string text) =>
        long.TryParse(text.Normalize(NormalizationForm.FormKC), NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out var amount) ? amount : null;

    /// <summary>
    /// Too small amounts are raised: 50 becomes 100 if that is the minimum. Amounts above most are
    /// kept but shown as lacking, with the button disabled. Math.Clamp throws if least exceeds the
    /// warehouse maximum.
    /// </summary>
    void ShowMoney(long amount, long least, long most)
    {
        inputMoney = Math.Clamp(amount, least, CommonUtil.GetMaxWarehouseMoney());
        page.ShowAmount(Money(inputMoney), inputMoney <= most);
    }

    // Plus and minus change the first digit, so that a few presses reach any amount: 900, 1000, 2000.
    static long RoundAbove(long amount) => (amount / FirstDigit(amount) + 1) * FirstDigit(amount);
    /// <summary>
    /// Subtracting 1 first makes round amounts step down too: 1000 becomes 999 / 100 * 100 = 900,
    /// and 2000 becomes 1000. Zero gives -1, which ShowMoney raises to the minimum.
    /// </summary>
    static long RoundBelow(long amount) => (amount - 1) / FirstDigit(amount - 1) * FirstDigit(amount - 1);

    /// <summary>
    /// Largest power of ten that fits into the amount: for 2500 the quotients 2500, 250, 25 and 2
    /// lead to 1000. Anything below 10, even zero or a negative number, gives 1, so the callers
    /// never divide by zero.
    /// </summary>
    static long FirstDigit(long amount)
    {
        var unit = 1L;
        while (amount / unit >= 10)
            unit *= 10;
        return unit;
    }

    /// <summary>
    /// ShowMoney writes this format into the input field, so Read must be able to parse it in the
    /// current culture.
    /// </summary>
    static string Money(long amount) => StringTable.GetStringTable(MoneyCommaUI, amount);

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    /// <summary>Sends the deposit or withdrawal, and closes the window.</summary>
    IEnumerator MoveTask(bool isDeposit)
    {
        // Stays false if the player declines or the server refuses, so the window remains open for
        // another try.
        var isMoved = false;
        yield return taskBlockGroup.Alone(() => Move(isDeposit, () => isMoved = true));
        if (isMoved)
            OnClickBackButton();
    }

    IEnumerator Move(bool isDeposit, Action onSuccess)
    {
        // A subscription may have ended while the window was open, and the question has to name
        // the fee that applies now.
        if (isDeposit)
            yield return CommonUtilBase.WhileConnecting(UpdateFee());
        var (question, title) = isDeposit ? (GoldWarehouseDepositUI8, GoldWarehouseDepositUI7) : (GoldWarehouseDrawerUI5, GoldWarehouseDrawerUI4);
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(title),
            $"{Text(question)}\n{Money(inputMoney).MoneyPrefixed()}\n\n{(isDeposit ? FeeLine() : Text(GoldWarehouseDrawerUI6))}");
        if (!isMeant)
            yield break;
        // Remains a failure if the request ends without an answer.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(isDeposit
            ? CommonApi.BankDepositStart(reply => result = reply.result, inputMoney)
            : CommonApi.BankWithdrawStart(reply => result = reply.result, inputMoney));
        if (result != GAMEAPIRESULT_OK)
        {
            // The two limits, a full bank and too much carried money, have their own texts; other
            // refusals share a general one for each direction.
            yield return OkDialog.Create(null, Text(isDeposit ? GoldWarehouseDepositUI12 : GoldWarehouseDrawerUI9), Text(result switch
            {
                GAMEAPIRESULT_TOO_MANY_BANK_MONEY => GoldWarehouseDepositUI13,
                GAMEAPIRESULT_TOO_MANY_MONEY => GoldWarehouseDrawerUI10,
                _ => isDeposit ? GoldWarehouseDepositUI14 : GoldWarehouseDrawerUI11,
            }));
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(UpdateMoney());
        yield return OkDialog.Create(null, Text(isDeposit ? GoldWarehouseDepositUI10 : GoldWarehouseDrawerUI7), string.Join("\n\n",
            Text(isDeposit ? GoldWarehouseDepositUI11 : GoldWarehouseDrawerUI8),
            $"{Text(GoldWarehouseUI5)}\n{Money(balanceMoney).MoneyPrefixed()}", $"{Text(GoldWarehouseUI6)}\n{Money(haveMoney).MoneyPrefixed()}"));
        // Reached only after the server has accepted and the player has seen the new balances.
        onSuccess();
    }

    /// <summary>
    /// Whole numbers only: at 5 percent, an amount of 199 gives 995 / 100 = 9.
    /// </summary>
    string FeeLine() => depositCommission < 1 ? Text(GoldWarehouseDepositUI15)
        : StringTable.GetStringTable(GoldWarehouseDepositUI9, Money(inputMoney * depositCommission / 100));
}
