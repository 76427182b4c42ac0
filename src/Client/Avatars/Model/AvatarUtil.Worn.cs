using System.Collections;
using static CharacterEquipRentalAvatarListResponsePacket;

public partial class AvatarUtil
{
    /// <summary>Gives a character the look of what it wears now; without an answer about that it keeps its look.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, EquipListResponsePacket? worn,
        InventoryListResponsePacket.Bag[] bag, IReadOnlyList<EquipAvatarList> rentalAvatars)
    {
        if (worn is not null)
        {
            var numbers = new Dictionary<long, int>();
            foreach (var item in bag.Where(item => item.IsValidityItem(Now)))
                numbers[item.itemUniqueNo] = item.itemNo;
            foreach (var costume in rentalAvatars)
                numbers[costume.unique_id] = costume.item_no;
            targetPlayer.avatarDisplay.Wear(worn, numbers);
        }
        return SetAvatarTask(targetPlayer, targetPlayer.avatarDisplay, SceneManager.inst.graphicConfig.GetAvatarQuality(targetPlayer));
    }
}
