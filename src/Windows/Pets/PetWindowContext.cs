using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Pet;
using static StringTable.TableData;

/// <summary>Opens the windows for pets. Players without a pet choose their first one instead.</summary>
public sealed class PetWindowContext : UiContext
{
    /// <summary>Exists from opening to closing the windows for pets, even before any window has opened.</summary>
    readonly SceneObject visit = new(nameof(PetWindowContext));

    /// <summary>The open window, which is closed together with this context.</summary>
    SceneObject? window;

    public static TaskHandle StartContext() => StartContext<PetWindowContext>();

    /// <summary>Opens the windows for pets from the main menu, which waits until the returned object is destroyed.</summary>
    public static SceneObject Open()
    {
        var context = uiContextObject.Add<PetWindowContext>();
        context.StartTask(context.Internal_ExecuteContext());
        return context.visit;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.PetCustodian, (_, _) => Visit(StartContext), isRestricted: true);

    protected override IEnumerator ExecuteContext()
    {
        var consts = GlobalResources.instance.constData;
        var hasPet = default(bool?);
        yield return CommonUtilBase.WhileConnecting(CommonApi.AchieveGetClearInfoListStart(cleared =>
            hasPet = Array.Exists(cleared, deed => deed.achive_no == consts.firstPetAchieveNo)));
        if (hasPet is not { } isKnown)
            yield break;
        if (!isKnown)
        {
            yield return OkDialog.Tell(PetManageUI14, PetManageUI15);
            PetsElement? chosen = null;
            yield return Open(PetFirstSelectController.Create(pet => chosen = pet));
            if (chosen is null)
                yield break;
        }
        PetContentDataObject? pets = null;
        yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => pets = loaded));
        yield return Open(consts.enableIntegratePetBox ? PetBoxWindowController.Create(pets, null) : PetMenuWindowController.Create(pets));
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Destroy();
        if (visit.Exists())
            visit.Destroy();
    }

    IEnumerator Open(FrameWindowController opened)
    {
        window = opened.Object;
        yield return Until.Gone(window);
    }
}
