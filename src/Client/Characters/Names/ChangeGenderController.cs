using System.Collections;
using static StringTable.TableData;

/// <summary>Changes the gender of the player's own character in exchange for an item.</summary>
public sealed class ChangeGenderController : Component
{
    ItemElement selectItemElement = null!;
    long selectItemUID;

    /// <summary>
    /// Raised when the process has ended. The value tells whether the gender was changed; if so, the character must be loaded again.
    /// </summary>
    public event Action<bool> OnClose = _ => { };

    public static ChangeGenderController Create(Action<bool> onClose, ItemElement itemEle, long itemUID)
    {
        var controller = new SceneObject(nameof(ChangeGenderController)).Add<ChangeGenderController>();
        controller.OnClose = onClose;
        controller.selectItemElement = itemEle;
        controller.selectItemUID = itemUID;
        return controller;
    }

    public void Close(bool doneChange)
    {
        OnClose(doneChange);
        Object.Destroy();
    }

    /// <summary>Requests the body of the other gender from the server. Without a response the character keeps its old body.</summary>
    internal static IEnumerator Exchange(Action<ChrGenderChangeResponse> dest, long itemUID) =>
        CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket(dest, new ChrGenderChangeRequestPacket(itemUID)));

    internal static void TakeBody(ChrGenderChangeResponse body)
    {
        var look = PlayerController.inst.ownAvatarDisplay;
        look.sex_no = body.gender;
        look.hair_id_org = body.hair_type;
        look.face_id_org = body.face_type;
        SceneManager.inst.charaUniqueConfig.Forget();
    }

    protected override void OnStart() => StartTask(Change());

    IEnumerator Change()
    {
        var isWanted = false;
        var body = new ChrGenderChangeResponse { result = ServerApiResult.GAMEAPIRESULT_FAIL };
        yield return YesNoDialog.Create(isYes => isWanted = isYes, StringTable.GetStringTable(ChangeGenderUI1),
            StringTable.GetStringTable(ChangeGenderUI2, selectItemElement.jpName));
        if (isWanted)
            yield return Exchange(answer => body = answer, selectItemUID);
        var isDone = body.result == ServerApiResult.GAMEAPIRESULT_OK;
        if (isDone)
        {
            yield return OkDialog.Tell(ChangeGenderUI3, ChangeGenderUI4);
            TakeBody(body);
        }
        else if (isWanted)
            yield return OkDialog.Tell(ChangeGenderUI5, ChangeGenderUI6, selectItemElement.jpName);
        Close(isDone);
    }
}
