using System.Collections;
using static StringTable.TableData;

/// <summary>
/// Base class of windows that show one of the player's pets. If several are chosen while one is being fetched from the server, only the
/// last of them is fetched next.
/// </summary>
public abstract class PetPreviewWindowControllerAbstract : FrameWindowController
{
    readonly LatestTask previews;

    protected PetPreviewWindowControllerAbstract() => previews = new(this);

    public virtual void PreviewStart(PreviewAndDetailContentView view, PetData? petData) => previews.Start(() => Preview(view, petData));

    /// <summary>Called if there is no pet to show.</summary>
    protected virtual void OnPreviewFailure(PreviewAndDetailContentView view) => view.SetDetailInfo(StringTable.GetStringTable(PetManageUI32));

    IEnumerator Preview(PreviewAndDetailContentView view, PetData? petData)
    {
        if (!view.Exists())
            yield break;
        if (petData is not { } pet)
        {
            view.PreviewStop();
            OnPreviewFailure(view);
            yield break;
        }
        if (pet.petsElement is not { } kind)
        {
            view.PreviewStop();
            view.SetDetailInfo($"{pet.pet_no}");
            yield break;
        }
        view.PreviewStart(kind);
        yield return PetUtil.GetPetStatusEffectTask(info =>
        {
            if (view.Exists())
                view.SetDetailInfo(PetUtil.GetPetStatusFullWording(pet, info));
        }, pet);
    }
}
