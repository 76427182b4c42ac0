using System.Collections;
using static StringTable.TableData;

namespace GELM.Transport;

public static partial class Meta
{
    /// <summary>A server that lets the player go sends it there within this time.</summary>
    const float Patience = 10;

    public static bool HasDp(MainTowerTransportElement destination) => PlayerController.inst.playerStatus.currentDp >= destination.cost_dp;

    /// <summary>Goes, and brings the window back when that comes to nothing.</summary>
    public static IEnumerator Transport(FrameWindowControllerAbstract window, MainTowerTransportElement destination, TransportData data)
    {
        var wasShown = UIUtil.IsVisible(window.frameWindow);
        UIUtil.Visible(window.frameWindow, false);
        // The ferry may leave before its answer is read.
        ServerApiResult? result = null;
        yield return CommonUtilBase.WhileConnecting(
            Morvik.ServerAPI.Transport(reply => result = reply.result, destination.transportId, data.triggerItemUid));
        if (result is null or ServerApiResult.GAMEAPIRESULT_OK)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.Transport);
            yield return new Seconds(Patience);
        }
        else
            yield return OkDialog.Tell(TransportUI9, TransportUI12);
        UIUtil.Visible(window.frameWindow, wasShown);
    }

    /// <summary>Lets the player restore its DP with what it carries.</summary>
    public static IEnumerator RecoverDp(FrameWindowControllerAbstract window, bool isFailInDP, Action<bool> onClose)
    {
        var wasShown = UIUtil.IsVisible(window.frameWindow);
        UIUtil.Visible(window.frameWindow, false);
        yield return DpRecoverWindowController.Run(onClose, isFailInDP);
        UIUtil.Visible(window.frameWindow, wasShown);
    }
}
