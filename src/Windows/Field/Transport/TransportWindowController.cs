using System.Collections;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>
/// The window of ferries, which take the player to another map for a price. With a single destination it only asks whether to travel.
/// </summary>
public sealed class TransportWindowController : FrameWindowController
{
    public enum CategoryType { SigleTransport, MultiTransport }

    TransportData transportData = null!;
    MainTowerTransportElement[] enableTransportElements = [];

    public override string frameTitle => StringTable.GetStringTable(TransportUI1);

    public static TransportWindowController Create() => new SceneObject("TransporterWindow").Add<TransportWindowController>();

    /// <summary>
    /// Opens the window, or starts it again, for an NPC who runs a ferry, for given destinations, or for an item that was used.
    /// </summary>
    public void UpdateContent(NPCElement? npcElement, MainTowerTransportElement[]? transportElement, long triggerItemUid, TransportData? transportData)
    {
        StopAllTasks();
        this.transportData = transportData ?? TransportData.Create(Object);
        this.transportData.npcElement = npcElement;
        this.transportData.triggerItemUid = triggerItemUid;
        StartTask(Open(transportElement));
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        CategoryType.MultiTransport => TransportListContentViewController.Create().Get<FrameContentViewAbstract>(),
        _ => ConfirmationContentViewController.Create().Get<FrameContentViewAbstract>(),
    };

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentViewController is TransportListContentViewController list)
            list.UpdateContent(transportData, enableTransportElements);
        else if (info.contentViewController is ConfirmationContentViewController confirmation)
            confirmation.UpdateContent(transportData, enableTransportElements[0]);
    }

    IEnumerator Open(MainTowerTransportElement[]? preset)
    {
        if (TransportData.currentHomeFieldNo != TransportData.fixedHomeFieldNo)
            yield return CommonUtilBase.WhileConnecting(TransportData.ChangeHomeField(_ => { }, TransportData.fixedHomeFieldNo));
        yield return CommonUtilBase.WhileConnecting(transportData.Fetch(isForceUpdate: false));

        enableTransportElements = Array.FindAll(preset ?? transportData.transportElements,
            destination => GlobalResources.instance.fieldData.Find(destination.mapId) is not null);
        if (enableTransportElements.Length == 0)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Tell(TransportUI9, TransportUI13);
            Close();
            yield break;
        }
        frameWindowNavigation.PushFrameWindow(this, false);
        var type = enableTransportElements.Length > 1 ? CategoryType.MultiTransport : CategoryType.SigleTransport;
        AddCategory(type, frameTitle, "", UiWindowNameEnum.TransporterNpcMenu);
        SelectCategoryById(type);
    }
}
