using System.Collections;

// Switches between worlds. Some maps are in a world that is shared by the players of all server groups. When players leave these maps, they
// return to their own group.
public partial class NetManager
{
    public bool IsWorldChange(int nextMapNo) =>
        PlannerSetting.instance.enableInternationalServer && GlobalResources.instance.fieldData.Find(nextMapNo) is not null;

    /// <summary>Chooses the server group for a map. Calls back with true if the character returns to its own group.</summary>
    public IEnumerator ChangeWorld(Action<bool> callBack, int mapNo)
    {
        var isReturning = false;
        if (IsWorldChange(mapNo))
        {
            (var group, isReturning) = GroupFor(mapNo);
            CommonApi.OverWriteCurrentServerInfo(group);
        }
        callBack(isReturning);
        yield break;
    }

    public IEnumerator ReturnOriginServerMsg(int fieldNo)
    {
        if (GlobalResources.instance.fieldData.Find(fieldNo) is { } field)
            yield return OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.ConnectWorldSelectUI7),
                StringTable.GetStringTable(StringTable.TableData.ConnectWorldSelectUI4,
                    StringTable.GetStringTable(StringTable.TableData.ConnectWorldSelectUI3), field.field_jname, channelNo));
    }

    (int group, bool isReturning) GroupFor(int mapNo)
    {
        const int shared = GameConstants.internationalServerGroupNo;
        var fields = GlobalResources.instance.fieldData;
        var isInSharedField = fields.IsInternationalSpecialMap(channelFieldNo);
        if (fields.IsInternationalSpecialMap(mapNo))
        {
            if (channelFieldNo < FieldElement.FirstPrivateNo && fields.Find(channelFieldNo) is not null && !isInSharedField)
                Preferences.Set(GameConstants.returnServerNoSaveKey, ServerInfo.currentServerInfo!.serverGroupNo);
            return (shared, false);
        }
        if (MorvikSetting.Instance.GetDataOnPlatform() is { ForceSelectInternationalServer: true })
            return (shared, false);

        var player = PlayerController.inst.playerNo;
        var last = CommonApi.LoadLastLoginServer(player, 0);
        var group = last != 0 && (last == shared || last == originServerGroupNo) ? last : shared;
        if (isInSharedField && Preferences.GetInt(GameConstants.returnServerNoSaveKey, -1) is not -1 and var origin)
        {
            group = origin;
            CommonApi.SaveLastLoginServer(player, origin);
        }
        return (group, isInSharedField && group != shared);
    }
}
