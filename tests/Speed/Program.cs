using Desktop;
using Speed;

// The program starts itself again, to measure processes from their very beginning.
switch (args)
{
    case ["window", ..]:
        Started.EmptyWindow(new Options(args[1..]));
        return 0;
    case ["journey", ..]:
        Started.Travel(new Options(args[1..]));
        return 0;
    case ["game" or "still", ..]:
        Started.Game(new Options(args[1..]), isStill: args[0] == "still");
        return 0;
    case ["cards"]:
        const string Folder = "LATCHLIGHT_DATA";
        // Whoever has played gets a present, which moves while the next process should rest.
        Environment.SetEnvironmentVariable(Folder, Path.Combine(Environment.GetEnvironmentVariable(Folder)!, "cards"));
        Started.Choose();
        return 0;
    case ["painting"]:
        Steps.Paint();
        return 0;
}

string data = Directory.CreateTempSubdirectory("speed").FullName;
Environment.SetEnvironmentVariable("LATCHLIGHT_DATA", data);
var table = new Table();
string only = args.FirstOrDefault("");
if (only is "" or "starting") Steps.Measure(table, only == "");
if (only is "" or "starting") Processes.MeasureStart(table); // before the long evening, which would speed up the code that the start is compared with
if (only is "" or "playing") Playing.Measure(table);
if (only is "" or "resting") Processes.MeasureRest(table);
if (only == "") Processes.MeasureMemory(table);
Directory.Delete(data, recursive: true);
return table.Print() ? 0 : 1;
