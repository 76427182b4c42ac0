using static EquipListResponsePacket;
using static StringTable.TableData;

// Names of the equipment slots for costumes.
public partial class AvatarUtil
{
    public static string NameOfPart(AvatarParts partType) => partType switch
    {
        AvatarParts.Top => StringTable.GetStringTable(Common_AvatarPartName_Body),
        AvatarParts.Under => StringTable.GetStringTable(Common_AvatarPartName_Lower),
        AvatarParts.Head => StringTable.GetStringTable(Common_AvatarPartName_Head),
        AvatarParts.Right => StringTable.GetStringTable(Common_AvatarPartName_HandR),
        AvatarParts.Left => StringTable.GetStringTable(Common_AvatarPartName_HandL),
        >= AvatarParts.Accessory1 and <= AvatarParts.Accessory8 => StringTable.GetStringTable($"Common_AvatarPartName_{partType}"),
        _ => "",
    };

    public static string NameOfPart(OtherParts partType) =>
        Enum.IsDefined(partType) ? StringTable.GetStringTable($"Common_AvatarPartName_{partType}") : "";
}
