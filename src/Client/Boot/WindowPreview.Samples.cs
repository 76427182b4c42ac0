/*
 * Gives a previewed window sample data, each step acting only on windows that have the matching
 * component.
 */
using GELM;
using GELM.Preview;

// What windows show that are empty without a game around them.
public sealed partial class WindowPreview
{
    /// <summary>
    /// Show calls this after each rebuild, because the new window starts without the samples.
    /// </summary>
    static void FillIn(SceneObject window)
    {
        foreach (var viewer in window.GetAllBelow<AvatarViewer>())
            viewer.PreviewStart(AvatarUtilBase.GetDefaultAvatar(1));
        // Get yields null for a window without this component, and the call is then skipped.
        window.Get<PagedMessageWindow>()?.SetMessageInfo(
            "<model=npc/m_smt_0001/m_smt_0001;anchor=left>The wind tore our watch banner in the night, and every ball of wool on this island "
            + "has grown legs. Bring me twelve, and I will put a new edge on that crook of yours.", "Bram, loom smith", null);
        window.Get<PlayerSelectWindow>()?.SetList(
            [new("Mirel", 1204, 42, "Threadmage", "Online"), new("Torvan", 311, 27, "Blade", "Channel 3"), new("Suli", 98, 12, "Skyarcher", "Offline")]);
    }
}
