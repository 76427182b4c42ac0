using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>What the game keeps in static fields for its whole life. Each test is a new life.</summary>
static class GameState
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly List<(FieldInfo field, object? value)> Variables = [];
    static readonly List<IEnumerable> Collections = [];
    static readonly DataAbstract[] Tables =
        [.. typeof(GlobalResources).GetFields().Select(field => field.GetValue(GlobalResources.instance)).OfType<DataAbstract>()];

    /// <summary>Looks how everything is before the first test.</summary>
    [ModuleInitializer]
    internal static void Remember()
    {
        GameWindows.Load();
        foreach (var field in Fields(typeof(GlobalResources).Assembly, typeof(GameWindows).Assembly))
        {
            var value = field.GetValue(null);
            if (!field.IsInitOnly)
                Variables.Add((field, value));
            else if (value is IEnumerable and not (Array or string) && !((IEnumerable)value).Cast<object>().Any())
                Collections.Add((IEnumerable)value);
        }
    }

    /// <summary>Makes everything as it was: variables have their first value, and what was empty is empty.</summary>
    public static void Restore()
    {
        foreach (var (field, value) in Variables)
            field.SetValue(null, value);
        foreach (var collection in Collections)
            collection.GetType().GetMethod("Clear", [])?.Invoke(collection, null);
        foreach (var table in Tables)
            table.Clear();
    }

    // Also those of the generic classes that classes of the game are made from, as singletons are.
    static IEnumerable<FieldInfo> Fields(params Assembly[] game) => game.SelectMany(part => part.GetTypes())
        .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
        .SelectMany(type => type.BaseType is { IsGenericType: true } parent && game.Contains(parent.Assembly) ? new[] { type, parent } : [type])
        .Distinct()
        .SelectMany(type => type.GetFields(Own))
        .Where(field => !field.IsLiteral);
}

partial class EngineTest
{
    static partial void ForgetGame() => GameState.Restore();
}
