using System.Reflection;

namespace Latchlight.Tests;

public class OrderTests
{
    // The order that authors think of first. Players who have met it twice try it everywhere.
    static readonly int[] worn = [2, 0, 3, 1];

    [Test]
    public void No_answer_is_the_order_that_authors_think_of_first()
    {
        var rows = from chapter in LevelList.AllRoomName
                   from type in Assembly.Load(chapter).GetTypes()
                   where !type.ContainsGenericParameters
                   from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
                   where field.FieldType == typeof(int[]) && field.Name != "links" && !field.Name.EndsWith("Start")
                   where field.GetValue(null) is int[] row && row.SequenceEqual(worn)
                   select $"{type.Name}.{field.Name}";
        Assert.That(rows, Is.Empty, "choose another order at random");
    }
}
