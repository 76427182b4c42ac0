using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Lists the player's sets, saves worn items as a set, and puts sets on.</summary>
public sealed class EquipSetViewController : Component
{
    [Bound] EquipSetView _contentView = null!;

    EquipData data = null!;
    TaskHandle? naming;

    public List<EquipSetSaveLoadCell> cellList { get; } = [];

    public GameEvent onLoadSet { get; } = new();

    static ConstData Constants => GlobalResources.instance.constData;

    public IEnumerator UpdateContent(EquipData equipData)
    {
        data = equipData;
        string[] names = [];
        yield return CommonUtilBase.WhileConnecting(data.EquipSetNameList(found => names = found));
        foreach (var old in cellList)
            old.Object.Destroy();
        cellList.Clear();
        _contentView.descText.Value = StringTable.GetStringTable(IntegrateEquipSetUI3);
        for (var i = 0; i < names.Length; i++)
        {
            cellList.Add(_contentView.AddCell());
            cellList[i].Show(this, i + 1, names[i]);
        }
    }

    // Saves the typed name of a set. Closing the page also ends typing, for example after a defeat, a portal or a lost connection. The name
    // is then sent as soon as the connection is back.
    public void OnSelectChangesetName(int setNo, string name) => naming = NetManager.inst.StartSendingWords(Rename(setNo, name));

    public void OnSelectSaveLoadButton(int setNo, string name, bool isSave, bool isEquip, bool isAvatar) =>
        StartTask(AfterNaming(isSave ? Save(setNo, name, isEquip, isAvatar) : PutOn(setNo, name, isEquip, isAvatar)));

    // The buttons stay usable while a name is being saved, so the action of a button waits until the name is saved.
    IEnumerator AfterNaming(IEnumerator task)
    {
        yield return naming;
        yield return task;
    }

    IEnumerator Rename(int setNo, string name)
    {
        name = CommonUtilBase.ReplaceUserInputText(CommonApi.StringLengthCheck(name, Constants.equipSetNameLength), permitNewLine: false) ?? "";
        var before = "";
        yield return data.EquipSetName(kept => before = kept, setNo);
        if (name == before || before.Length == 0 && name == UsualName(setNo))
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return data.SaveEquipSet(answer => result = answer, setNo, name, isEquip: false, isAvatar: false);
        if (result != GAMEAPIRESULT_OK)
            cellList[setNo - 1].nameInputField.SetSilently(before);
        Tell(result == GAMEAPIRESULT_OK
            ? StringTable.GetStringTable(IntegrateEquipSetUI4, setNo)
            : META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError4, setNo)));
    }

    IEnumerator Save(int setNo, string name, bool isEquip, bool isAvatar)
    {
        var result = GAMEAPIRESULT_FAIL;
        // Saves an empty name if the name is still the default one.
        yield return CommonUtilBase.WhileConnecting(data.SaveEquipSet(answer => result = answer, setNo, name == UsualName(setNo) ? "" : name, isEquip, isAvatar));
        if (result == GAMEAPIRESULT_OK)
            Tell(StringTable.GetStringTable(IntegrateEquipSetUI1, NameOf(setNo, name)));
        else
            yield return OkDialog.Create(null, "", META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError2, NameOf(setNo, name))));
    }

    static string NameOf(int setNo, string name) => Constants.enableEquipSetNameChange ? name : $"{setNo}";

    static string UsualName(int setNo) => $"{StringTable.GetStringTable(IntegrateEquipSetLabel7)}{setNo}";

    static void Tell(string text) => InformTextWindow.ShowText(text, isDuplicationCheck: false);

    IEnumerator PutOn(int setNo, string name, bool isEquip, bool isAvatar)
    {
        var result = GAMEAPIRESULT_FAIL;
        var replaced = new List<Bag>();
        yield return CommonUtilBase.WhileConnecting(PutOn());
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, "", META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError3, NameOf(setNo, name))));
            yield break;
        }
        Tell(StringTable.GetStringTable(IntegrateEquipSetUI2, NameOf(setNo, name)));
        foreach (var costume in replaced.FindAll(costume => data.IsSpare(costume.itemUniqueNo)))
            yield return data.PutIntoWardrobe(answer => TellMoved(answer, null, IntegrateEquipError3, costume), costume);
        onLoadSet.Raise();

        IEnumerator PutOn()
        {
            // If no equipment was ever saved in this set, the worn equipment stays on, so that nobody ends up without a weapon.
            yield return data.EquipSetBySetNo(set =>
            {
                isEquip &= set.Any(entry => !META.IsAvatar(entry.Key) && entry.Value > 0);
                isAvatar &= set.Values.Any(uid => uid > 0);
            }, setNo);
            if (!isEquip && !isAvatar)
                yield break;
            if (isAvatar)
                yield return TakeCostumesOut(setNo, replaced);
            yield return data.LoadEquipSet(answer => result = answer, setNo, isEquip, isAvatar);
            if (isAvatar)
                yield return data.AvatarInventoryInfoList(isForce: true);
        }
    }

    /// <summary>
    /// Takes the costumes of a set out of the wardrobe, and notes which costumes they replace. If the bag is full, the old and the new
    /// costumes are exchanged when the set is put on.
    /// </summary>
    IEnumerator TakeCostumesOut(int setNo, List<Bag> replaced)
    {
        (Bag costume, EquipPart part)[] wanted = [];
        yield return data.AvatarInventoryInfoList();
        yield return data.CurrentEquipSet();
        yield return data.EquipSetBySetNo(set => wanted =
        [
            .. set.Where(entry => META.IsAvatar(entry.Key) && entry.Value > 0)
                .Select(entry => (data.avatarInventoryInfoList?.Find(item => item.itemUniqueNo == entry.Value) ?? default, entry.Key))
                .Where(entry => entry.Item1.itemUniqueNo > 0),
        ], setNo);
        // A one-piece costume takes several slots, but is taken out only once.
        var takenOut = new HashSet<long>();
        foreach (var (costume, part) in wanted)
        {
            if (data.GetItemInfoInCurrentEquipSet(part) is { itemUniqueNo: > 0 } worn && !replaced.Exists(item => item.itemUniqueNo == worn.itemUniqueNo))
                replaced.Add(worn);
            if (takenOut.Add(costume.itemUniqueNo))
                yield return data.TakeOutOfWardrobe(answer => TellMoved(answer, IntegrateEquipUI18, null, costume), costume);
        }
    }

    static void TellMoved(ServerApiResult result, StringTable.TableData? success, StringTable.TableData? failure, Bag costume)
    {
        if ((result == GAMEAPIRESULT_OK ? success : failure) is { } text)
            Tell(StringTable.GetStringTable(text, costume.fullName));
    }
}
