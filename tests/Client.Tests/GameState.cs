using System.Collections;
using System.Reflection;

namespace Engine.Tests;

/// <summary>What the game keeps in static fields for its whole life. Each test is a new life.</summary>
static class GameState
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly List<(FieldInfo field, object? value)> Changing = [];
    static readonly List<IEnumerable> Empty = [];
    static readonly DataAbstract[] Tables = [.. typeof(GlobalResources).GetFields().Select(field => field.GetValue(GlobalResources.instance)).OfType<DataAbstract>()];

    static GameState()
    {
        foreach (var field in Fields(typeof(GlobalResources).Assembly))
        {
            var value = field.GetValue(null);
            if (!field.IsInitOnly)
                Changing.Add((field, value));
            else if (value is IEnumerable and not Array and not string && !((IEnumerable)value).Cast<object>().Any())
                Empty.Add((IEnumerable)value);
        }
    }

    /// <summary>Makes everything as it is when the program starts.</summary>
    public static void Restore()
    {
        foreach (var (field, value) in Changing)
            field.SetValue(null, value);
        foreach (var collection in Empty)
            collection.GetType().GetMethod("Clear", [])?.Invoke(collection, null);
        foreach (var table in Tables)
            table.Clear();
    }

    // Also those of the generic classes that a class of the game is made from, as each singleton is.
    static IEnumerable<FieldInfo> Fields(Assembly game) => game.GetTypes()
        .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
        .SelectMany(type => new[] { type, type.BaseType is { IsGenericType: true } parent && parent.Assembly == game ? parent : type })
        .Distinct()
        .SelectMany(type => type.GetFields(Own))
        .Where(field => !field.IsLiteral);
}

partial class EngineTest
{
    static partial void ForgetGame() => GameState.Restore();
}
