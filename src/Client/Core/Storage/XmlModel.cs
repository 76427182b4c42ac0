using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using System.Xml.Schema;
using System.Xml.Serialization;

/// <summary>
/// Reads the XML that <see cref="XmlSerializer"/> writes. XmlSerializer is not used for reading, because it first compiles code for each
/// type, which would delay the title screen.
/// </summary>
static class XmlModel
{
    static readonly XName Nil = XName.Get("nil", XmlSchema.InstanceNamespace);

    public static T Read<T>(XmlReader reader)
    {
        var type = typeof(T);
        var wanted = type.GetCustomAttribute<XmlRootAttribute>()?.ElementName ?? type.Name;
        try
        {
            var root = XDocument.Load(reader).Root!;
            return root.Name.LocalName == wanted
                ? (T)ValueOf(root, type)!
                : throw new FormatException($"it begins with <{root.Name.LocalName}> instead of <{wanted}>.");
        }
        catch (SystemException error)
        {
            throw new InvalidOperationException($"This is no {type.Name}: {error.Message}", error);
        }
    }

    static object? ValueOf(XElement element, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if ((bool?)element.Attribute(Nil) == true)
            return null;
        if (Type.GetTypeCode(type) != TypeCode.Object)
            return Parse(element, type);
        if (type.IsAssignableTo(typeof(IList)))
            return ListOf(element, type);
        var model = Activator.CreateInstance(type)!;
        if (model is IXmlSerializable own)
        {
            using var reader = element.CreateReader();
            reader.MoveToContent();
            own.ReadXml(reader);
            return model;
        }
        foreach (var child in element.Elements())
            Set(model, type, child);
        return model;
    }

    static object Parse(XElement element, Type type)
    {
        var text = element.Value;
        try
        {
            if (type.IsEnum)
                return Enum.Parse(type, text);
            if (type == typeof(bool))
                return XmlConvert.ToBoolean(text);
            if (type == typeof(DateTime))
                return XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.RoundtripKind);
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw new FormatException($"<{element.Name.LocalName}> is '{text}', which is no {type.Name}.");
        }
    }

    static IList ListOf(XElement element, Type type)
    {
        var itemType = type.GetInterface("IList`1")!.GetGenericArguments()[0];
        var items = element.Elements().Select(item => ValueOf(item, itemType)).ToArray();
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType, items.Length);
            items.CopyTo(array, 0);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }

    // Sets a member from an XML element. Elements that this version does not know are ignored.
    static void Set(object model, Type type, XElement element)
    {
        var name = element.Name.LocalName;
        if ((type.GetField(name) ?? Array.Find(type.GetFields(), field => IsCalled(field, name))) is { } field)
            field.SetValue(model, ValueOf(element, field.FieldType));
        else if (type.GetProperty(name) is { CanWrite: true } property)
            property.SetValue(model, ValueOf(element, property.PropertyType));
    }

    static bool IsCalled(FieldInfo field, string name) =>
        (field.GetCustomAttribute<XmlElementAttribute>()?.ElementName ?? field.GetCustomAttribute<XmlArrayAttribute>()?.ElementName) == name;
}
