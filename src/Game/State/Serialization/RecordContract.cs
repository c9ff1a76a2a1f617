using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Greenstack.Game;

/// <summary>
/// Decides which members of a record are in its JSON text, and under which keys: public fields unless they have
/// <see cref="NotSavedAttribute"/>, and anything else only on request, since many getters create records when read. A
/// record is created through its parameterless constructor, or else through its only public one with default arguments. Its
/// members are filled afterwards.
/// </summary>
internal static class RecordContract
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private const int LongestListFromOutside = 500;

    public static void Apply(JsonTypeInfo record)
    {
        if (record.Kind != JsonTypeInfoKind.Object || IsAnonymous(record.Type))
            return;

        // The serializer's own way of passing parameters refuses a member that has two keys.
        if (record.CreateObject is null && record.Type.GetConstructors() is [ConstructorInfo only])
        {
            object?[] blanks =
                [.. only.GetParameters().Select(parameter => parameter.ParameterType == typeof(string) ? "" : null)];
            record.CreateObject = () => only.Invoke(blanks);
        }

        // Where the serializer has entries of its own they are kept, because their accessors are compiled.
        Dictionary<string, JsonPropertyInfo> known = record.Properties.ToDictionary(entry => entry.Name);
        record.Properties.Clear();
        foreach (MemberInfo member in MembersBaseFirst(record.Type).Where(IsSaved))
            Add(record, member, known.GetValueOrDefault(member.Name) ?? CreateEntry(record, member));
    }

    /// <summary>
    /// Makes a null in a list or map of records an error in the text. Arrays are design tables, whose own check names the row.
    /// </summary>
    public static void RefuseHoles(JsonTypeInfo collection)
    {
        if (collection.Type.IsArray || collection.ElementType?.Assembly != typeof(RecordContract).Assembly)
            return;
        collection.OnDeserialized = read =>
        {
            foreach (object? record in (read as IDictionary)?.Values ?? (IEnumerable)read)
            {
                if (record is null)
                    throw new JsonException($"A {collection.ElementType.Name} is null.");
            }
        };
    }

    public static void ShortenLists(JsonTypeInfo list)
    {
        if (list.ElementType?.IsDefined(typeof(FromOutsideAttribute), inherit: false) != true)
            return;
        list.OnDeserialized += static read =>
        {
            var rows = (IList)read;
            while (rows.Count > LongestListFromOutside)
                rows.RemoveAt(rows.Count - 1);
        };
    }

    private static bool IsAnonymous(Type type) => type.Name.StartsWith("<>", StringComparison.Ordinal);

    private static IEnumerable<MemberInfo> MembersBaseFirst(Type? type) => type is null
        ? []
        : [.. MembersBaseFirst(type.BaseType), .. type.GetFields(Declared), .. type.GetProperties(Declared)];

    private static bool IsSaved(MemberInfo member) =>
        !member.IsDefined(typeof(NotSavedAttribute), inherit: false)
        && (member is FieldInfo { IsPublic: true }
            || member.IsDefined(typeof(SavedAttribute), inherit: false)
            || member.IsDefined(typeof(JsonKeyAttribute), inherit: false)
            || member.IsDefined(typeof(JsonAliasAttribute), inherit: false));

    private static JsonPropertyInfo CreateEntry(JsonTypeInfo record, MemberInfo member)
    {
        var field = member as FieldInfo;
        JsonPropertyInfo entry =
            record.CreateJsonPropertyInfo(field?.FieldType ?? ((PropertyInfo)member).PropertyType, member.Name);
        entry.Get = field is null ? ((PropertyInfo)member).GetValue : field.GetValue;
        return entry;
    }

    private static void Add(JsonTypeInfo record, MemberInfo member, JsonPropertyInfo entry)
    {
        entry.Name = member.GetCustomAttribute<JsonKeyAttribute>()?.Key ?? member.Name;
        entry.Set ??= member switch
        {
            FieldInfo field => field.SetValue,
            PropertyInfo { CanWrite: true } property => property.SetValue,
            _ => null,
        };
        record.Properties.Add(entry);
        if (entry.Set is not { } set)
            return;

        if (entry.PropertyType == typeof(string) && record.Type.IsDefined(typeof(FromOutsideAttribute), inherit: false))
            entry.Set = set = CutBefore(set);

        // A null in the text mustn't get into a member that is declared as never null.
        if (member.IsDefined(typeof(EssentialAttribute), inherit: false))
            entry.Set = Require(record, member, set);
        else if (!entry.PropertyType.IsValueType && IsNeverNull(member))
            entry.Set = (owner, value) => { if (value is not null) set(owner, value); };

        IEnumerable<string> otherKeys = member.GetCustomAttributes<JsonAliasAttribute>().Select(alias => alias.Key)
            .Append(member.Name)
            .Except([entry.Name], StringComparer.OrdinalIgnoreCase);
        foreach (string key in otherKeys)
        {
            JsonPropertyInfo alias = record.CreateJsonPropertyInfo(entry.PropertyType, key);
            alias.Set = entry.Set;
            record.Properties.Add(alias);
        }
    }

    private static Action<object, object?> CutBefore(Action<object, object?> set) => (owner, value) =>
        set(owner, value is string { Length: > OutsideText.LongestMessage } text ? text[..OutsideText.LongestMessage] : value);

    /// <summary>The serializer's own way of requiring a member wouldn't accept it under its other keys.</summary>
    private static Action<object, object?> Require(JsonTypeInfo record, MemberInfo member, Action<object, object?> set)
    {
        ConditionalWeakTable<object, MemberInfo> served = [];
        record.OnDeserialized += owner =>
        {
            if (!served.Remove(owner))
                throw new JsonException($"{member.Name} is missing.");
        };
        return (owner, value) =>
        {
            set(owner, value ?? throw new JsonException($"{member.Name} is null."));
            served.AddOrUpdate(owner, member);
        };
    }

    private static bool IsNeverNull(MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        NullabilityInfo info = member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)member);
        return info.ReadState == NullabilityState.NotNull;
    }
}
