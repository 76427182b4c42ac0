/*
 * Holds the one store that the settings classes share and hands out its blocks, by path or for the
 * current character.
 */
namespace Morvik.Context.PlayerPrefsService;

static class PrefsBlocks
{
    static readonly RecordStorageService _store = RecordStorageService.CreatePlayerPrefsService();

    /// <summary>
    /// Without a player this is 0, and character settings then go under that number.
    /// </summary>
    public static int PlayerNo => PlayerController.inst.Exists() ? PlayerController.inst.playerNo : 0;

    public static RecordStorageService.RecordBlock Get(string? path = null) => _store.GetRecordBlock(path);

    /// <summary>Settings of the current character.</summary>
    public static RecordStorageService.RecordBlock OfCharacter(string below = "") => Get(CharacterKey.Own + below);
}
