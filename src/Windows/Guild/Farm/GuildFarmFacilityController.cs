using System.Collections;
using static DialogBase;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>A window with the plots of one kind. One thing is done at a time; until it is, the window stays open.</summary>
public abstract class GuildFarmFacilityController : FrameWindowController
{
    protected GuildFarmFacilityData param = null!;
    protected GuildFarmFieldContentView page = null!;

    /// <summary>What all plots of the kind are called.</summary>
    protected abstract TableData Title { get; }

    protected abstract UiWindowNameEnum Help { get; }

    /// <summary>What is heard while somebody takes what a plot has brought.</summary>
    protected abstract string HarvestSound { get; }

    public sealed override string frameTitle => GetStringTable(GuildRoomUI134, GetStringTable(Title), param.level);

    protected static T Create<T>(GuildFarmFacilityData param, FrameWindowNavigation? navigation) where T : GuildFarmFacilityController, new()
    {
        var window = Create<T>(navigation);
        window.param = param;
        return window;
    }

    protected sealed override IEnumerator StartWindow()
    {
        AddCategory(1, "", GuildFarmFieldContentView.resourcePath, Help);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        StartTask(UpdateInfo);
        yield break;
    }

    public sealed override void OnStartContent(CategoryInfo category)
    {
        page = (GuildFarmFieldContentView)category.contentView!;
        page.beforePlant.Active = false;
        page.afterPlant.Active = false;
        page.noneItemLabel.Object.Active = false;
        page.noneItemLabel.Value = GetStringTable(ItemSelectUI3);
        page.noneSelectLabel.Value = GetStringTable(ItemSelectUI3);
        StartPage();
    }

    protected virtual void StartPage() { }

    /// <summary>Shows all plots anew.</summary>
    protected abstract void UpdateContentView();

    /// <summary>Begins something, unless something else is still being done.</summary>
    protected TaskHandle? StartTask(Func<IEnumerator> task) => taskBlockGroup.isBlocking ? null : StartTask(StartTaskInternal(task));

    IEnumerator StartTaskInternal(Func<IEnumerator> task)
    {
        using (taskBlockGroup.Block())
            yield return task();
    }

    /// <summary>Reads everything anew and shows it.</summary>
    protected IEnumerator UpdateInfo()
    {
        yield return CommonUtilBase.WhileConnecting(param.Update());
        UpdateContentView();
        frameWindowNavigation.UpdateTitle(this);
    }

    /// <summary>Leaves the plot to whatever grows there next, and shows it as it is then.</summary>
    protected IEnumerator DumpTask() => CommonUtilBase.WhileConnecting(Dump());

    IEnumerator Dump()
    {
        if (param.selectSituation is not { } situation)
            yield break;
        yield return CommonApi.GuildRoomFarmHarvestClear(_ => { }, GuildFarmFacilityData.facilityId, (int)param.farmKind, situation.id);
        yield return param.Refresh(situation);
    }

    /// <summary>Lets the player take what the plot has brought.</summary>
    protected IWait ShowHarvest() => Until.Gone(GuildFarmHarvestController.Create(param, frameWindowNavigation));

    protected OkDialog Tell(string message) => OkDialog.Create(null, frameTitle, message, BackgroundType.TintButton, CanvasManager.Layer.Dialog);

    /// <summary>What somebody has, one line for each thing that exists.</summary>
    protected static string Lines(TableData first, IEnumerable<GuildRoomField.HarvestInfo> parts) => string.Concat(parts
        .Select(part => (item: GlobalResources.instance.itemData.Find(part.item_id), part.amount)).Where(part => part.item is not null)
        .Select(part => GetStringTable(GuildRoomUI138, part.item!.jpName, part.amount) + "\n").Prepend(GetStringTable(first) + "\n"));
}
