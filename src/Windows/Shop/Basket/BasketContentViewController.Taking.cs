using System.Collections;
using System.Text;
using SystemExtension.GameNumber;
using static BasketData;
using static DialogBase;
using static ServerApiResult;
using static StringTable;

// Buys the content of the basket after the player has confirmed.
public abstract partial class BasketContentViewController
{
    IEnumerator OnBuyButtonTask()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var basket = data.basketItemInfoList;
        if (basket.Count == 0)
            yield break;
        if (data.haveMoney < data.amount)
        {
            yield return Tell(GetStringTable(words.result), words.lacking);
            yield break;
        }
        var lines = basket.Select(entry => NeedText.MarkWearer(Line(entry.goods, entry.stack), entry.goods.itemElement)).ToList();
        if (basket.Exists(entry => !entry.goods.itemElement.isForOwnCharacter))
            lines.AddRange(["", CannotBeWorn]);
        if (basket.Exists(entry => EmotionReleaseDatas.Knows(entry.goods.itemElement)))
            lines.AddRange(["", GestureIsKnown]);
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(words.title),
            $"{string.Join('\n', lines)}\n\n{GetStringTable(words.question)}", BackgroundType.Tint);
        if (!isWanted)
            yield break;
        yield return TakeAllTask(basket);
        CanvasManager.instance.LeadTo(view.firstControl);
        if (!goodsViewController.isSelect && detailViewController.isDetailOn)
            detailViewController.ClearDisplay();
    }

    /// <summary>Buys one entry after the other until one is refused, and shows the result.</summary>
    IEnumerator TakeAllTask(List<BasketItemInfo> basketItemInfoList)
    {
        var gained = new StringBuilder();
        var refusal = "";
        yield return CommonUtilBase.WhileConnecting(TakeAll());
        // Refreshes the basket and the player's money before the message appears, because both are visible behind it.
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        basketViewController.SetData(data);
        goodsViewController.Refresh();
        var message = GetStringTable(words.thanks);
        if (refusal.Length > 0)
            message = gained.Length > 0 ? $"{refusal}\n\n{gained}\n{message}" : refusal;
        yield return OkDialog.Create(null, GetStringTable(words.result), message, BackgroundType.TintButton);

        IEnumerator TakeAll()
        {
            foreach (var entry in basketItemInfoList)
            {
                var count = 0;
                var result = GAMEAPIRESULT_FAIL;
                yield return TakeTask(entry, (more, answer) => (count, result) = (count + more, answer));
                if (count > 0)
                {
                    gained.Append(Line(entry.goods, count)).Append('\n');
                    UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
                    GameSystem.inst.questData.UpdateCollectDiff(entry.goods.itemElement.itemNo, count);
                }
                if (result == GAMEAPIRESULT_OK)
                    continue;
                refusal = RefusalOf(result, entry.goods.itemElement);
                break;
            }
            if (gained.Length > 0 && ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
    }

    static string Line(Goods goods, int count) => goods.itemElement.jpName.KeyCountText(count);
}
