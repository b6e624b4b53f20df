/*
 * Fill and Describe walk the same records: the values of GameData's public static properties,
 * found by Roots. Fill writes numbered values into them in place, and Describe turns them into
 * text, so two listings can be compared to see whether a value was lost. Both descend through
 * lists and public fields, so a field added to a record is covered without a change here.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Visits every record of the saved game by reflection.</summary>
internal static class Records
{
    /// <summary>Fills every field of every record with a test value, and returns their number.</summary>
    public static int Fill()
    {
        int number = 0;
        foreach (var (_, record) in Roots())
        {
            // The result is dropped, so a root must be an object that can be changed in place.
            FillValue(record, record.GetType(), ref number);
        }
        return number;
    }

    /// <summary>Lists all values, one per line.</summary>
    public static string Describe()
    {
        var text = new StringBuilder();
        foreach (var (name, record) in Roots())
        {
            Describe(name, record, text);
        }
        return text.ToString();
    }

    private static IEnumerable<(string Name, object Record)> Roots() => typeof(GameData)
        .GetProperties(BindingFlags.Public | BindingFlags.Static)
        .Where(property => property.PropertyType != typeof(bool) && property.PropertyType != typeof(TrustedClock))
        .Select(property => (property.Name, property.GetValue(null)!));

    private static object FillValue(object? old, Type type, ref int number)
    {
        // Lists and records use up a number too, so the total is higher than the count of plain
        // values.
        number++;
        if (old is IList list)
        {
            var item = type.GetGenericArguments()[0];
            // A short list grows to three items; a longer one keeps its length and has its items
            // replaced.
            int count = Math.Max(3, list.Count);
            for (int i = 0; i < count; i++)
            {
                object value = FillValue(i < list.Count ? list[i] : null, item, ref number);
                if (i < list.Count)
                {
                    list[i] = value;
                }
                else
                {
                    list.Add(value);
                }
            }
            return list;
        }
        // Number 7, for example, gives 7, 1.0 or true, and a UTC time seven ticks into 2030.
        return type == typeof(int) ? number
            : type == typeof(float) ? number / 7f
            : type == typeof(bool) ? number % 3 != 0
            : type == typeof(Vector3) ? new Vector3(number, -number / 3f, 0.1f)
            : type == typeof(DateTime) ? new DateTime(2030, 1, 1, 0, 0, 0, (DateTimeKind)(number % 3)).AddTicks(number)
            : type == typeof(DayNightCycle) ? DayNightCycle.Night
            : FillRecord(old ?? Activator.CreateInstance(type)!, ref number);
    }

    private static object FillRecord(object record, ref int number)
    {
        foreach (var field in record.GetType().GetFields())
        {
            object value = FillValue(field.GetValue(record), field.FieldType, ref number);
            // A read-only field keeps its object, whose contents FillValue has already changed in
            // place.
            if (!field.IsInitOnly)
            {
                field.SetValue(record, value);
            }
        }
        if (record is CharacterReference whereabouts)
        {
            // This replaces the running number with one from 0 to 7.
            whereabouts.CharacterId = number % 8;
        }
        return record;
    }

    private static void Describe(string name, object value, StringBuilder text)
    {
        if (value is IList list)
        {
            for (int i = 0; i < list.Count; i++)
            {
                Describe($"{name}[{i}]", list[i]!, text);
            }
        }
        else if (value.GetType().Assembly != typeof(GameData).Assembly || value.GetType().IsEnum)
        {
            // Filled times differ by mere ticks, which the usual text of a DateTime would hide.
            text.AppendLine($"{name}={(value is DateTime time ? time.Ticks : value)}");
        }
        else
        {
            foreach (var field in value.GetType().GetFields())
            {
                Describe($"{name}.{field.Name}", field.GetValue(value)!, text);
            }
        }
    }
}
