using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Shows an icon in towns while the shop has a sale for beginners, with the time until its end.</summary>
public sealed class NoticeSaleExec : Component
{
    const double updateInterval = 60;

    /// <summary>Maximum number of seconds for which arriving in a town is delayed by the check for a sale.</summary>
    public const double Patience = 1;

    NoticeSaleManager manager = new();
    double nextUpdate;

    /// <summary>
    /// Whether a check for a sale is running. Other code waits only briefly for it, because the web server may take long.
    /// </summary>
    public bool isExecNow { get; private set; }

    // Sales for beginners differ between characters, so their data is cleared when the character logs out.
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => SceneManager.noticeSaleExec.Forget());

    public void CheckNoticeSale(FieldElement checkField)
    {
        if (!isExecNow && ShopNews.IsOpen)
            StartTask(Check(checkField));
    }

    /// <summary>Returns the prize draw with this ID; null if it is not on sale.</summary>
    public GachaDetailInfo? FindGacha(int gachaId) => manager.allGachaInfoList.Find(gacha => gacha.gacha_id == gachaId);

    public void ResetIcon()
    {
        if (manager.saleIcon.Exists())
            manager.saleIcon.Object.Destroy();
        manager.saleIcon = null;
    }

    void Forget()
    {
        ResetIcon();
        manager = new();
        nextUpdate = 0;
    }

    protected override void OnUpdate()
    {
        if (!manager.saleIcon.Exists() || Clock.Now < nextUpdate)
            return;
        nextUpdate = Clock.Now + updateInterval;
        if (!manager.saleIcon.UpdateLabel(NoticeSaleManager.Now))
            ResetIcon();
    }

    IEnumerator Check(FieldElement field)
    {
        isExecNow = true;
        try
        {
            yield return manager.UpdateLists();
        }
        finally
        {
            isExecNow = false;
        }
        // Does not show the icon if the player has left the town during the request.
        if (SceneManager.inst.currentField != field || field.field_type != FieldType.Lobby || !PickupEventListExec.IsCreateField())
            yield break;
        if (manager.GetBeginnerCategoryLimitTime() is not { } limit)
            yield break;
        ResetIcon();
        manager.saleIcon = NoticeSaleIcon.Create(limit);
        manager.saleIcon.button.OnClick.Add(() =>
        {
            if (UIManager.MainUIVisible)
                ShopNews.openShop(PaidShopCategory.Beginner, null);
        });
        UIManager.inst.mainUI?.RegistEventIcon(EventIconGridType.Sale, manager.saleIcon.Object);
    }
}
