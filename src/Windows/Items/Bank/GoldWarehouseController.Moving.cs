/*
 * Takes one deposit or withdrawal from the question to the final report. MoveTask reads inputMoney
 * and depositCommission, which the window has set before, and stops early if the player declines
 * or the server refuses. After success it renews balanceMoney and haveMoney, shows them and goes
 * back.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;

public partial class GoldWarehouseController
{
    /// <summary>Brings the money, or takes it out, and closes the window.</summary>
    IEnumerator MoveTask(bool isDeposit)
    {
        var (question, title) = isDeposit ? (GoldWarehouseDepositUI8, GoldWarehouseDepositUI7) : (GoldWarehouseDrawerUI5, GoldWarehouseDrawerUI4);
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(title),
            $"{Text(question)}\n{Money(inputMoney).MoneyPrefixed()}\n\n{(isDeposit ? FeeLine() : Text(GoldWarehouseDrawerUI6))}");
        if (!isMeant)
            yield break;
        // Counts as failed until a reply says otherwise, so a request that ends without calling
        // back is never reported as success.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(isDeposit
            ? CommonApi.BankDepositStart(reply => result = reply.result, inputMoney)
            : CommonApi.BankWithdrawStart(reply => result = reply.result, inputMoney));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, Text(isDeposit ? GoldWarehouseDepositUI12 : GoldWarehouseDrawerUI9), Text(result switch
            {
                GAMEAPIRESULT_TOO_MANY_BANK_MONEY => GoldWarehouseDepositUI13,
                GAMEAPIRESULT_TOO_MANY_MONEY => GoldWarehouseDrawerUI10,
                _ => isDeposit ? GoldWarehouseDepositUI14 : GoldWarehouseDrawerUI11,
            }));
            yield break;
        }
        // The next dialog shows both balances, so they have to be fetched first.
        yield return CommonUtilBase.WhileConnecting(UpdateMoney());
        yield return OkDialog.Create(null, Text(isDeposit ? GoldWarehouseDepositUI10 : GoldWarehouseDrawerUI7), string.Join("\n\n",
            Text(isDeposit ? GoldWarehouseDepositUI11 : GoldWarehouseDrawerUI8),
            $"{Text(GoldWarehouseUI5)}\n{Money(balanceMoney).MoneyPrefixed()}", $"{Text(GoldWarehouseUI6)}\n{Money(haveMoney).MoneyPrefixed()}"));
        OnClickBackButton();
    }

    /// <summary>
    /// The division drops fractions: 5 percent of 150 is 750 / 100, shown as 7. Without a fee, a
    /// fixed text appears instead.
    /// </summary>
    string FeeLine() => depositCommission < 1 ? Text(GoldWarehouseDepositUI15)
        : StringTable.GetStringTable(GoldWarehouseDepositUI9, Money(inputMoney * depositCommission / 100));
}
