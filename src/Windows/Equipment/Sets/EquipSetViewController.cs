using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Lists the sets that the player keeps, keeps what is worn as one, and puts them on.</summary>
public sealed partial class EquipSetViewController : Component
{
    [Bound] EquipSetView _contentView = null!;

    EquipData data = null!;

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

    public void OnSelectChangesetName(int setNo, string name) => StartTask(Rename(setNo, name));

    public void OnSelectSaveLoadButton(int setNo, string name, bool isSave, bool isEquip, bool isAvatar) =>
        StartTask(isSave ? Save(setNo, name, isEquip, isAvatar) : PutOn(setNo, name, isEquip, isAvatar));

    IEnumerator Rename(int setNo, string name)
    {
        name = CommonUtilBase.ReplaceUserInputText(CommonApi.StringLengthCheck(name, Constants.equipSetNameLength), permitNewLine: false) ?? "";
        var before = "";
        yield return CommonUtilBase.WhileConnecting(data.EquipSetName(kept => before = kept, setNo));
        if (name == before || before.Length == 0 && name == UsualName(setNo))
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(data.SaveEquipSet(answer => result = answer, setNo, name, isEquip: false, isAvatar: false));
        if (result != GAMEAPIRESULT_OK)
            cellList[setNo - 1].nameInputField.SetSilently(before);
        Tell(result == GAMEAPIRESULT_OK
            ? StringTable.GetStringTable(IntegrateEquipSetUI4, setNo)
            : META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError4, setNo)));
    }

    IEnumerator Save(int setNo, string name, bool isEquip, bool isAvatar)
    {
        var result = GAMEAPIRESULT_FAIL;
        // A set that has no name yet only shows one.
        yield return CommonUtilBase.WhileConnecting(data.SaveEquipSet(answer => result = answer, setNo, name == UsualName(setNo) ? "" : name, isEquip, isAvatar));
        if (result == GAMEAPIRESULT_OK)
            Tell(StringTable.GetStringTable(IntegrateEquipSetUI1, NameOf(setNo, name)));
        else
            yield return OkDialog.Create(null, "", META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError2, NameOf(setNo, name))));
    }

    static string NameOf(int setNo, string name) => Constants.enableEquipSetNameChange ? name : $"{setNo}";

    static string UsualName(int setNo) => $"{StringTable.GetStringTable(IntegrateEquipSetLabel7)}{setNo}";

    static void Tell(string text) => InformTextWindow.ShowText(text, isDuplicationCheck: false);
}
