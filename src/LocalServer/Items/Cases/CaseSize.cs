using static ServerApiResult;

namespace LocalServer;

/// <summary>How much a case holds. It opens at a level, and grows by what its owner uses on it.</summary>
/// <param name="name">Its name among the constants.</param>
/// <param name="expansion">The kind of things that make it larger.</param>
public sealed class CaseSize(string name, ItemElement.NewItemSubKind expansion)
{
    /// <summary>How many places the equipment screen has for each case.</summary>
    public const int MostPlaces = 6;

    public static CaseSize[] All => [StatusCase.Runes.Size, StatusCase.Elements.Size, StatusCase.Protections.Size, PetCase.Size, SoulOrbCase.Usual.Size];

    public ItemElement.NewItemSubKind Expansion => expansion;

    public int Of(Character character, Server server)
    {
        var consts = server.Tables.constData;
        return character.Level < consts.caseReleaseLv(name) ? 0
            : Math.Min(consts.caseDefaultSize(name) + Growth(character), consts.caseExtendMax(name));
    }

    /// <summary>By how much it has grown.</summary>
    public int Growth(Character character) => character.Expansions.GetValueOrDefault(expansion);

    /// <summary>Makes it larger; false when it would be larger than it can be.</summary>
    public bool Grow(Character character, int step, Server server)
    {
        var consts = server.Tables.constData;
        var growth = Growth(character) + step;
        if (step < 1 || consts.caseDefaultSize(name) + growth > consts.caseExtendMax(name))
            return false;
        character.Expansions[expansion] = growth;
        server.Characters.Save(character);
        return true;
    }

    /// <summary>Finds a place for something among what is there, or tells why it has none.</summary>
    /// <param name="character">The owner.</param>
    /// <param name="server">The server.</param>
    /// <param name="size">How large it is.</param>
    /// <param name="others">The places of the others, and how large they are.</param>
    /// <param name="place">The place; below zero for the first free one.</param>
    public ServerApiResult Choose(Character character, Server server, int size, List<(int place, int size)> others, ref int place)
    {
        var room = Of(character, server);
        if (others.Sum(other => other.size) + size > room)
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        var taken = others.Select(other => other.place).ToHashSet();
        if (place < 0)
            place = Enumerable.Range(0, MostPlaces + 1).First(free => !taken.Contains(free));
        var isOpen = place < MostPlaces && (place + 1) * server.Tables.constData.caseCompressRate(name) <= room;
        return isOpen && !taken.Contains(place) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_ITEM_SLOT_FULL;
    }
}
