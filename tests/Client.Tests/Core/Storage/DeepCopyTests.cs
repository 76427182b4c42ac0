/*
 * Copies one cyclic object graph and checks that links between its nodes lead to the copied nodes
 * and no longer to the source.
 */
using SystemExtension.DeepCopy;

public class DeepCopyTests
{
    class Base
    {
        readonly int[,] _grid = { { 1, 2 }, { 3, 4 } };
        public int[,] Grid => _grid;
    }

    sealed class Node(string name) : Base
    {
        public readonly string Name = name;
        public Node? Next;
        public (Node? Left, int Count) Pair;
        public Node?[,] Table = new Node?[2, 2];
        public Dictionary<Node, int> Numbers = [];
        public HashSet<Node> Known = [];
    }

    [Fact]
    public void DeepCopyKeepsReferencesWithinObjectGraph()
    {
        var source = new Node("a") { Next = new Node("b") };
        // Closes the cycle a → b → a, which a copier can finish only by remembering the nodes it
        // has already copied.
        source.Next.Next = source;
        source.Pair = (source.Next, 3);
        source.Table[1, 0] = source.Next;
        source.Numbers[source.Next] = 7;
        source.Known.Add(source);

        var copy = source.DeepCopy();
        Assert.NotSame(source, copy);
        Assert.NotSame(source.Next, copy.Next);
        Assert.Equal(("a", "b", 3), (copy.Name, copy.Next!.Name, copy.Pair.Count));
        Assert.Same(copy, copy.Next.Next);
        Assert.Same(copy.Next, copy.Pair.Left);
        Assert.Same(copy.Next, copy.Table[1, 0]);
        // Node has no equality of its own, so this lookup succeeds only if the copied dictionary
        // is keyed and hashed by the copied node.
        Assert.Equal(7, copy.Numbers[copy.Next]);
        Assert.Contains(copy, copy.Known);

        // The array sits in a private readonly field of the base class, so the copier must reach
        // inherited fields too.
        copy.Grid[1, 1] = 9;
        Assert.Equal(4, source.Grid[1, 1]);
    }
}
