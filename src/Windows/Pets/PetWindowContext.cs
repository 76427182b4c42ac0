using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Pet;
using static StringTable.TableData;

/// <summary>The way to the pets. Players without any choose the first one.</summary>
public sealed class PetWindowContext : UiContext
{
    /// <summary>There as long as the visit lasts, also while nothing is open yet.</summary>
    readonly SceneObject visit = new(nameof(PetWindowContext));

    /// <summary>The window that is open now. It goes with the context.</summary>
    SceneObject? window;

    public static TaskHandle StartContext() => StartContext<PetWindowContext>();

    /// <summary>Begins a visit from the menu, which waits for its object to go.</summary>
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
