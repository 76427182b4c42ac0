/*
 * Defines the checks for items of the kind COLLECTION: one for the whole kind, and three that
 * split it by sub-kind.
 */
using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// What is collected.
public partial class ItemDispCheck
{
    public static DetailFilteringElement CollectionGroup => new(Text(ItemBagMenuUI11), FilteringArea.collectKind, Category.collect, COLLECTION);

    public static DetailFilteringElement UpgradeGroup => new(Text(ItemBagMenuUI37), FilteringArea.collect, Category.collect, COLLECTION,
    [
        ENHANCE_STONE, EQUIP_EVO_SUCCESS_ITEM, EQUIP_AROUSAL_SUCCESS_ITEM, ELEMENT_GRANR, FEATURE_RING_UPGRADE_MATERIAL
    ]);

    public static DetailFilteringElement GpExchangeGroup => new(Text(ItemBagMenuUI36), FilteringArea.collect, Category.collect, COLLECTION, [GP_EXCHANGE]);

    /// <summary>
    /// OTHER and Non also occur in OtherUseGroup; the kind keeps the two apart. A sub-kind in none
    /// of these lists is covered by CollectionGroup alone.
    /// </summary>
    public static DetailFilteringElement OtherCollectionGroup => new(Text(CollectBookUI17), FilteringArea.collect, Category.collect, COLLECTION,
    [
        HOUSING_MATERIAL, GUILD_ROOM_SHORT_TIME, OTHER, GUILD_FURNITURE, EQ_LV_RELEASE, Non
    ]);
}
