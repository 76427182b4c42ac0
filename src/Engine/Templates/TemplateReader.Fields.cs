/*
 * Writes a template's settings and records into the fields of an object's components. SetFields
 * handles one part: a setting goes through SetField and Assign to ReadValues, which turns text
 * into values, while ReadRecord fills records and sends their attributes through Assign too. This
 * must run after the whole tree is built, because FindPart looks up other objects. Errors are
 * reported with file and line, and reading goes on.
 */
using System.Xml.Linq;

namespace Engine;

sealed partial class TemplateReader
{
    void SetFields(in Part part)
    {
        // Settings go before records, because a single record is filled on top of the value that
        // its field already has.
        foreach (var setting in part.Settings)
            SetField(part.Object, setting);
        foreach (var (element, scope) in part.Records)
        {
            var name = element.Name.LocalName;
            if (FindOwner(part.Object, name) is { } owner)
                ReadRecord(part.Object, owner, BoundField.Find(owner.GetType(), name)!, element, scope);
            else
                Templates.Report(scope.File, Theme.LineOf(element), $"'{part.Object.Name}' has no field '{name}'.");
        }
    }

    /// <summary>
    /// Sets a field of an object. The setting's name is "field", "Component.field", or "field.field" for a field inside a record.
    /// </summary>
    void SetField(SceneObject thing, Setting setting)
    {
        var path = setting.Name.Split('.');
        // A component's name takes precedence. If path[0] matches no component, "a.b" means field
        // b inside the record a.
        var owner = path.Length > 1 ? FindComponent(thing, path[0]) : null;
        if (owner is not null)
            path = path[1..];
        owner ??= FindOwner(thing, path[0]);
        // Without a component's name, "enabled" goes to the first component with such a field, or
        // else to the last component. Only the exact text "false" switches it off.
        if (path is ["enabled"] && (owner ?? FindLast(thing)) is { } component)
            component.Enabled = setting.Value != "false";
        else if (owner is null)
            Templates.Report(setting.File, setting.Line, $"'{thing.Name}' has no field '{setting.Name}'. {Known(thing)}");
        else
            Assign(thing, owner, path, setting);
    }

    void Assign(SceneObject thing, object owner, ReadOnlySpan<string> path, Setting setting)
    {
        if (BoundField.Find(owner.GetType(), path[0]) is not { } field)
        {
            Templates.Report(setting.File, setting.Line, $"{owner.GetType().Name} has no field '{path[0]}'.");
            return;
        }
        if (path.Length == 1)
        {
            field.SetAll(owner, ReadValues(thing, field, setting));
            return;
        }
        // The record may be a struct, which Get returns as a boxed copy. It is therefore changed
        // here and must be written back below; for "a.b.c" that happens from the inside out.
        var record = field.Get(owner) ?? Activator.CreateInstance(field.Type)!;
        Assign(thing, record, path[1..], setting);
        field.Set(owner, record);
    }

    List<object?> ReadValues(SceneObject thing, BoundField field, Setting setting)
    {
        var values = new List<object?>();
        // References to objects are separated by spaces, other values by '|', so a text in a list
        // may contain spaces.
        foreach (var text in field.IsList ? setting.Value.Split(field.IsPart ? ' ' : '|', StringSplitOptions.RemoveEmptyEntries) : [setting.Value])
        {
            string error;
            var value = field.IsPart ? FindPart(thing, text, field.ItemType, out error) : TemplateValues.Parse(text, field.ItemType, theme, out error);
            if (error.Length > 0)
                Templates.Report(setting.File, setting.Line, $"{setting.Name}: {error}");
            // A null is left out: a list gets shorter, and a single reference field becomes null
            // in SetAll. A single value type gets its default.
            if (value is not null)
                values.Add(value);
            else if (!field.IsList && field.ItemType.IsValueType)
                values.Add(Activator.CreateInstance(field.ItemType));
        }
        return values;
    }

    /// <summary>Reads a record from an element's attributes, or a list of records from its children.</summary>
    void ReadRecord(SceneObject thing, object owner, BoundField field, XElement element, TemplateScope scope)
    {
        if (!field.IsList)
        {
            // Fields that the element omits keep their current values, whereas a list is built
            // anew.
            field.Set(owner, Fill(field.Get(owner) ?? Activator.CreateInstance(field.Type)!, element));
            return;
        }
        // Each child makes one item, in order; the child's own name is not read.
        field.SetAll(owner, [.. element.Elements().Select(e => Fill(Activator.CreateInstance(field.ItemType)!, e))]);

        object Fill(object record, XElement from)
        {
            foreach (var setting in scope.Read(from))
                Assign(thing, record, setting.Name.Split('.'), setting);
            foreach (var child in from.Elements())
            {
                if (BoundField.Find(record.GetType(), child.Name.LocalName) is { } inner)
                    ReadRecord(thing, record, inner, child, scope);
                else
                    Templates.Report(scope.File, Theme.LineOf(child), $"{record.GetType().Name} has no field '{child.Name.LocalName}'.");
            }
            return record;
        }
    }

    /// <summary>
    /// The first component with the field wins. To reach a field of the same name in a later one, a
    /// template must name the component.
    /// </summary>
    static Component? FindOwner(SceneObject thing, string field) => thing.Components.FirstOrDefault(c => BoundField.Find(c.GetType(), field) is not null);

    static Component? FindLast(SceneObject thing) => thing.Components.Count > 0 ? thing.Components[^1] : null;

    static Component? FindComponent(SceneObject thing, string name) => thing.Components.FirstOrDefault(c =>
    {
        // Base classes count too, so a template may name a class from which the component
        // inherits. Unlike field names, these names must match in case.
        for (var type = c.GetType(); type is not null; type = type.BaseType)
        {
            if (type.Name == name)
                return true;
        }
        return false;
    });

    static string Known(SceneObject thing)
    {
        var names = thing.Components.SelectMany(c => BoundField.Of(c.GetType())).Select(f => char.ToLowerInvariant(f.Name[0]) + f.Name[1..]).Distinct();
        return thing.Components.Count == 0 ? "It has no components." : $"Known are {string.Join(", ", names)}.";
    }
}
