/// <summary>Categories of prize draws. The values are the IDs that the web server uses.</summary>
public enum GachaCategory : byte
{
    Non, Free, Avatar,
    Equip = 7, Item, Pet, BeginnerAvatar, BeginnerEquip, BeginnerItem, BeginnerPet, WebView, Voice, Emotion, Furniture, Beginner, Other,
    Category30 = 30, Category31, Category32, Category33, Category34, Category35, Category36, Category37, Category38, Category39,
    Category40, Category41, Category42, Category43, Category44, Category45, Category46, Category47, Category48, Category49, Category50,
}

/// <summary>Pages of the paid shop.</summary>
public enum PaidShopCategory
{
    Pickup, Beginner, EquipGacha, ItemGacha, AvatarGacha, Other, Shop,
    Category30 = 30, Category31, Category32, Category33, Category34, Category35, Category36, Category37, Category38, Category39,
    Category40, Category41, Category42, Category43, Category44, Category45, Category46, Category47, Category48, Category49, Category50,
    MAX,
}
