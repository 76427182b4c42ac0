/*
 * Puts a saved set on. For costumes, PutOn first has TakeCostumesOut fetch them from the wardrobe
 * and collect the worn ones they displace, then it asks for the set to be loaded. Only after a
 * success are the displaced costumes put into the wardrobe and onLoadSet raised. The two methods
 * share the replaced list, which PutOn creates and TakeCostumesOut fills.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

public partial class EquipSetViewController
{
    IEnumerator PutOn(int setNo, string name, bool isEquip, bool isAvatar)
    {
        // Failure is the starting value, so a load that never answers is reported as an error.
        var (result, replaced) = (GAMEAPIRESULT_FAIL, new List<Bag>());
        yield return CommonUtilBase.WhileConnecting(PutOn());
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, "", META.GetEquipSetError(result, StringTable.GetStringTable(IntegrateEquipSetError3, NameOf(setNo, name))));
            yield break;
        }
        Tell(StringTable.GetStringTable(IntegrateEquipSetUI2, NameOf(setNo, name)));
        foreach (var costume in replaced)
            yield return data.PutIntoWardrobe(answer => TellMoved(answer, null, costume), costume);
        onLoadSet.Raise();

        IEnumerator PutOn()
        {
            if (isAvatar)
                yield return TakeCostumesOut(setNo, replaced);
            yield return data.LoadEquipSet(answer => result = answer, setNo, isEquip, isAvatar);
        }
    }

    /// <summary>Fetches what belongs to a set from the wardrobe, and notes what it replaces.</summary>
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
        // A costume of one piece stands on several places.
        var takenOut = new HashSet<long>();
        foreach (var (costume, part) in wanted)
        {
            // The worn costume is noted before the load replaces it, and once only, even if it
            // covers two parts.
            if (data.GetItemInfoInCurrentEquipSet(part) is { itemUniqueNo: > 0 } worn && !replaced.Exists(item => item.itemUniqueNo == worn.itemUniqueNo))
                replaced.Add(worn);
            // Add returns false for a number already seen, so a costume listed for two parts is
            // requested once.
            if (takenOut.Add(costume.itemUniqueNo))
                yield return data.TakeOutOfWardrobe(answer => TellMoved(answer, IntegrateEquipUI18, costume), costume);
        }
    }

    static void TellMoved(ServerApiResult result, StringTable.TableData? success, Bag costume)
    {
        // A null success text keeps a successful move silent, as PutOn wants when it puts costumes
        // away, while a failure is told either way.
        if ((result == GAMEAPIRESULT_OK ? success : IntegrateEquipError3) is { } text)
            Tell(StringTable.GetStringTable(text, costume.fullName));
    }
}
