using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>Resets the game's static fields between tests, so that each test starts like a restarted game.</summary>
static class GameState
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly List<(FieldInfo field, object? value)> Variables = [];
    static readonly List<IEnumerable> Collections = [];
    static readonly DataAbstract[] Tables =
        [.. typeof(GlobalResources).GetFields().Select(field => field.GetValue(GlobalResources.instance)).OfType<DataAbstract>()];

    /// <summary>Stores the values of all static fields before the first test.</summary>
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

    /// <summary>Restores the saved values of all static fields, and clears the collections that were empty.</summary>
    public static void Restore()
    {
        foreach (var (field, value) in Variables)
            field.SetValue(null, value);
        foreach (var collection in Collections)
            collection.GetType().GetMethod("Clear", [])?.Invoke(collection, null);
        foreach (var table in Tables)
            table.Clear();
    }

    // Returns the static fields of the game's classes. Generic base classes that belong to one of them, such as singletons, are included.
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
