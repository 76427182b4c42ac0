using static StringTable.TableData;

// Workshops that also take costumes apart.
public partial class RecipeCategoryWindowController
{
    const int ADD_ALL_EVENT_NO = 1, ADD_AVATAR_RECYCLE1_EVENT_NO = 3, ADD_AVATAR_RECYCLE2_EVENT_NO = 4, ADD_AVATAR_RECYCLE_EVENT_NO = 5;

    int eventNo;

    bool EnableAvatarRecycle1 => eventNo is ADD_ALL_EVENT_NO or ADD_AVATAR_RECYCLE1_EVENT_NO or ADD_AVATAR_RECYCLE_EVENT_NO;
    bool EnableAvatarRecycle2 => eventNo is ADD_AVATAR_RECYCLE2_EVENT_NO or ADD_AVATAR_RECYCLE_EVENT_NO;

    void OnClickAvatarRecycleCategory() => contentView.ShowOther(StringTable.GetStringTable(CreateUI48),
        (StringTable.GetStringTable(AvatarRecycleUI10), () => NotOpenYet.Tell("recycling costumes")),
        (StringTable.GetStringTable(AvatarRecycleUI11), () => NotOpenYet.Tell("exchanging the coins of recycled costumes")));

    void OnClickAvatarRecycle2Category() => contentView.ShowOther(StringTable.GetStringTable(CreateUI50),
        (StringTable.GetStringTable(CreateUI21), () => NotOpenYet.Tell("making new costumes of old ones")));
}
