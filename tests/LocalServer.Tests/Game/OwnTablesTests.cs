using System.Reflection;
using System.Reflection.Emit;

namespace LocalServer.Game;

/// <summary>The server's code never reads the client's tables, which are empty in the server's process.</summary>
public sealed class OwnTablesTests
{
    const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly FieldInfo ClientTables = typeof(GlobalResources).GetField(nameof(GlobalResources.instance))!;
    static readonly Dictionary<short, OpCode> OpCodesByValue = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    [Fact]
    public void ServerCodeNeverReadsClientTables()
    {
        // Methods that are called through an interface or a base class, so the search below cannot find their callers: those of tables and
        // records, and those that read and write messages.
        var shared = typeof(GlobalResources).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters).SelectMany(type =>
            type.IsSubclassOf(typeof(TableSetMember)) || type.IsAssignableTo(typeof(ITableRecord)) ? MethodsOf(type).Where(method => !method.IsStatic)
            : type.IsSubclassOf(typeof(Packet)) ? MethodsOf(type).Where(method => method.Name == nameof(Packet.Body))
            : []);
        var callers = typeof(Server).Assembly.GetTypes().SelectMany(MethodsOf).Concat(shared).ToDictionary(method => method, _ => (MethodBase?)null);
        var open = new Queue<MethodBase>(callers.Keys);
        var faults = new List<string>();
        while (open.TryDequeue(out var method))
        {
            foreach (var member in Mentioned(method))
            {
                if (Equals(member, ClientTables))
                    faults.Add(Way(method, callers));
                if (member is MethodBase called && IsOurs(called) && callers.TryAdd(called, method))
                    open.Enqueue(called);
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    // Ignores the property "tables", because it returns the client's tables only for objects that have no tables of their own.
    static bool IsOurs(MethodBase method) => method.Module == typeof(GlobalResources).Module && method.Name != $"get_{nameof(TableSetMember.tables)}";

    static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All));

    static string Way(MethodBase? method, Dictionary<MethodBase, MethodBase?> callers)
    {
        var way = new List<string>();
        for (; method is not null; method = callers[method])
            way.Add($"{method.DeclaringType?.Name}.{method.Name}");
        return string.Join(" <- ", way);
    }

    /// <summary>Returns the methods and fields that a method's code uses.</summary>
    static IEnumerable<MemberInfo> Mentioned(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            var value = code[at++] is var first && first == 0xFE ? (short)(0xFE00 | code[at++]) : first;
            var operand = OpCodesByValue[value].OperandType;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok)
            {
                if (method.Module.ResolveMember(BitConverter.ToInt32(code, at), TypeArguments(method), MethodArguments(method)) is { } member)
                    yield return member;
            }
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    static Type[]? TypeArguments(MethodBase method) => method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
    static Type[]? MethodArguments(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : null;
}
