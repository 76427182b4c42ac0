using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Shows in towns that the shop has a sale for beginners, and for how long.</summary>
public sealed class NoticeSaleExec : Component
{
    const double updateInterval = 60;

    /// <summary>After arriving in a town a player waits this many seconds for it, and no longer.</summary>
    public const double Patience = 1;

    NoticeSaleManager manager = new();
    double nextUpdate;

    /// <summary>A check runs. The web may take its time, so the wait for it is short.</summary>
    public bool isExecNow { get; private set; }

    // Which sale is there for beginners belongs to who is one.
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => SceneManager.noticeSaleExec.Forget());

    public void CheckNoticeSale(FieldElement checkField)
    {
        if (!isExecNow && ShopNews.IsOpen)
            StartTask(Check(checkField));
    }

    /// <summary>A draw that is on sale.</summary>
    public GachaDetailInfo? FindGacha(int gachaId) => manager.allGachaInfoList.Find(gacha => gacha.gacha_id == gachaId);

    /// <summary>Takes the icon away.</summary>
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
        // The player may have gone on meanwhile.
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
