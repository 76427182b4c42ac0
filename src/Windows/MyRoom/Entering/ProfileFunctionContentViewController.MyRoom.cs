using System.Collections;
using System.Runtime.CompilerServices;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static StringTable.TableData;

namespace GELM;

// Visiting a friend's home from their profile. This is possible in all towns where the home ferry runs.
public sealed partial class ProfileFunctionContentViewController
{
    bool isReleasedMyRoom;

    static bool canMoveMyRoomField => SceneManager.inst.currentField is { field_type: FieldType.Lobby } town
        && !GlobalResources.instance.constData.myRoomIgnoreLobbyFieldNos.Contains($"{town.field_no}");

    [ModuleInitializer]
    internal static void RegisterMyRoom()
    {
        AddFacts(page => page.AskRoom());
        AddFunction(MyRoom, MyRoomEnterUI18, page => page is { isFriend: true, isReleasedMyRoom: true } && canMoveMyRoomField, page => page.VisitRoom(), MyRoomEnterUI17);
    }

    IEnumerator AskRoom()
    {
        isReleasedMyRoom = false;
        if (isFriend)
            yield return CommonApi.GetMyRoomBaseInfo((result, _) => isReleasedMyRoom = result == ServerApiResult.GAMEAPIRESULT_OK, playerNo);
    }

    IEnumerator VisitRoom()
    {
        var isOnTheWay = false;
        yield return MyRoomEnterControl.VisitTask(isGoing => isOnTheWay = isGoing, playerNo, profileInfo.character_name);
        // The page stays open until the map changes, which closes it.
        if (isOnTheWay)
            yield return Until.Gone(this);
    }
}
