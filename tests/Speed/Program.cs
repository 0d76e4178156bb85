using Desktop;
using Speed;

// Runs parts of itself in processes of their own, to measure them from their very start.
switch (args)
{
    case ["window", ..]:
        Started.EmptyWindow(new Options(args[1..]));
        return 0;
    case ["game", ..]:
        Started.Game(new Options(args[1..]));
        return 0;
}

var table = new Table();
Steps.Measure(table);
Processes.Measure(table);
return table.Print() ? 0 : 1;
