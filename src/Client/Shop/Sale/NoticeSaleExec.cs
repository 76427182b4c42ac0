using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Shows an icon in towns while the shop has a sale for beginners, with the time until its end.</summary>
public sealed class NoticeSaleExec : Component
{
    const double updateInterval = 60;

    /// <summary>Seconds for which the arrival in a town waits for this check, at most.</summary>
    public const double Patience = 1;

    NoticeSaleManager manager = new();
    double nextUpdate;

    /// <summary>Whether a check is running. The web server may take long, so others wait for it only briefly.</summary>
    public bool isExecNow { get; private set; }

    // Sales for beginners depend on the character, so they are forgotten with it.
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => SceneManager.noticeSaleExec.Forget());

    public void CheckNoticeSale(FieldElement checkField)
    {
        if (!isExecNow && ShopNews.IsOpen)
            StartTask(Check(checkField));
    }

    /// <summary>Finds a draw by its number among those that are on sale.</summary>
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
        // The player may have left the town during the request.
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
