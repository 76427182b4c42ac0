using System.Collections;
using static StringTable.TableData;

namespace RescueBoard.Ctrl;

/// <summary>Button above the player's own character that asks all players for help. It can be used once.</summary>
public sealed class RescueRequestController : Component
{
    static readonly Color Asked = new(0.5f, 0.5f, 0.5f);

    [Bound] Text rescueIconLabel = null!;
    [Bound] Image backSprite = null!;
    [Bound] Button _button = null!;

    bool done;
    long roomUid;

    public Button button => _button;

    public static RescueRequestController Create(long room_uid)
    {
        var control = UIUtil.CreateUI<RescueRequestController>("GELM/OverheadPanel/RescueRequestButton", PlayerController.inst.overheadPanel);
        control.roomUid = room_uid;
        return control;
    }

    protected override void OnCreate()
    {
        rescueIconLabel.Value = StringTable.GetStringTable(RescueBoardUI10);
        _button.OnClick.Add(OnClick);
    }

    void OnClick()
    {
        if (!done)
            StartTask(RequestRescue());
    }

    IEnumerator RequestRescue()
    {
        done = true;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ReliefSetting(reply => result = reply.result, roomUid, true));
        done = result == ServerApiResult.GAMEAPIRESULT_OK;
        yield return OkDialog.Create(null, StringTable.GetStringTable(RescueBoardUI10), done ? StringTable.GetStringTable(RescueBoardUI11) : StringTable.ErrorUI2);
        if (done)
        {
            rescueIconLabel.Color = Asked;
            backSprite.Color = Asked;
        }
    }
}
