using System.Collections;
using static StringTable.TableData;

namespace GELM;

// Tells players, once for each of their characters, that equipment can now be awakened (its attributes raised).
public partial class UpgradeUISelectMenu
{
    const string ToldKey = "ReleaseShowEquipArousal";

    static IEnumerator CheckEquipArousalRelease()
    {
        ChrStatResponsePacket? status = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(reply => status = reply));
        var key = ToldKey + CharacterKey.Own;
        if (status is null || status.inBaseLv < Constants.equipArousalReleaseLevel && status.inReincarnationCount == 0
            || Preferences.GetInt(key, -1) != -1)
            yield break;
        Preferences.Set(key, 1);
        yield return OkDialog.Tell(EquipArousalUI1, EquipArousalUI51);
    }
}
