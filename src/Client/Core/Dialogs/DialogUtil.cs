using System.Collections;
using static StringTable.TableData;

namespace Morvik;

public static class DialogUtil
{
    /// <summary>Tells the player that the game must be closed, and closes it.</summary>
    public static IEnumerator ApplicationCloseDialog()
    {
        yield return OkDialog.Create(null, StringTable.GetStringTable(TitleUI19), StringTable.GetStringTable(TitleUI20), StringTable.OkUI1,
            DialogBase.BackgroundType.Invisible, CanvasManager.Layer.Alert);
        Services.ApplicationQuit(true);
    }
}
