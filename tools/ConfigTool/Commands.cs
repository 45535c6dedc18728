/*
 * Runs the commands that move configuration tables between the shipped files, CSV folders, online
 * sheets and storage buckets. Run calls Execute, which takes the options off the front and then
 * picks a command by the shape of what is left. Any exception from there becomes one line on the
 * error writer and exit code 1. ShippedConfig reads and writes the tables, while Settings keeps
 * the key file and the map of sheets. Settings are loaded at first use, so the options must be
 * handled before a command touches them.
 */
using Google.Apis.Http;
using R3;
using ZentarKitIntegration.Load;
using IHttpClientFactory = Google.Apis.Http.IHttpClientFactory;

namespace Grimhold.ConfigTool;

/// <summary>The command line of <c>tools/config</c>.</summary>
public sealed class Commands(TextWriter output, TextWriter errors, IHttpClientFactory? network = null)
{
    private const int PageSize = 200;

    private const string Help = """
        Moves the tables of data/Configs to sheets and back. Each field of a configuration is one sheet.

          list                          the configurations with their fields and sheets
          export CONFIG FOLDER          writes FIELD.csv for each field that has the default layout
          import CONFIG FOLDER          reads every FIELD.csv into the shipped file, all or nothing

        Online, as a service account:
          key FILE                      names the account's key file
          map CONFIG ID [FIELD=SHEET…]  names the spreadsheet of a configuration, and the sheets of its fields
          titles CONFIG                 the sheets of that spreadsheet
          push CONFIG                   as export, into the mapped sheets
          pull CONFIG                   as import, from the mapped sheets
          files BUCKET                  the files in a bucket
          get BUCKET NAME               prints one of them
          upload CONFIG BUCKET NAME     publishes the configuration as a CDN file under a new name; games fetch it
                                        once CdnFileName of the configuration has that name in the remote settings

        Before the command: --data FOLDER (the game's data), --settings FILE (where key and maps are kept).
        The default layout: a free row, a row of paths (id, price.amount, tags[], rewards[].type), a row of types
        (int, float, bool, string), then the data. Rows that begin with // and columns without a type are notes.
        """;

    private string _dataFolder = "data";
    private string _settingsFile = "config-tool.json";

    /// <summary>
    /// Loaded once from the path known at that moment, then kept. The commands share this object,
    /// so what they change in it, or in a map taken from it, is what Save writes.
    /// </summary>
    private ConfigEditorWindowSettings Settings => field ??= ConfigEditorWindowSettings.Load(_settingsFile);

    /// <summary>
    /// Built anew at each use, so it takes the key file that the settings name at that time. A
    /// factory given to the constructor replaces the real network.
    /// </summary>
    private GoogleAccount Account => new(Settings.GoogleCredentialsFile, network ?? new HttpClientFactory());

    private GoogleStorageUtil Storage => new(Account);

    /// <summary>Returns the exit code.</summary>
    public async Task<int> Run(string[] arguments)
    {
        // Errors that are only logged reach the user too while a command runs. They do not change
        // the exit code; only an exception does.
        using var log = Log.Lines.Where(line => line.Kind == LogKind.Error)
            .Subscribe(line => errors.WriteLine(line.Text));
        try
        {
            await Execute(arguments);
            return 0;
        }
        catch (Exception error)
        {
            errors.WriteLine(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// The name must match the type's name exactly, including upper and lower case.
    /// </summary>
    private static Type Find(string name) => Array.Find(ShippedConfig.All, type => type.Name == name)
        ?? throw new ArgumentException($"There is no configuration {name}; list shows them.");

    private async Task Execute(string[] arguments)
    {
        // Takes off one option and its value in each round, in either order: --data d --settings s
        // list leaves just list. If an option is repeated, the last value counts. An option
        // without a value does not match and ends as an unknown command.
        for (; arguments is ["--data" or "--settings", var place, ..]; arguments = arguments[2..])
        {
            if (arguments[0] == "--data") _dataFolder = place;
            else _settingsFile = place;
        }

        // Each pattern fixes the number of arguments, so a missing or surplus one falls through to
        // the error. Only map accepts an open tail.
        switch (arguments)
        {
            case [] or ["--help" or "-h"]: output.WriteLine(Help); break;
            case ["list"]: List(); break;
            // Open runs before the command itself, so an unknown configuration fails before a
            // folder is created or a file read.
            case ["export", var name, var folder]: Export(Open(name), folder); break;
            case ["import", var name, var folder]: Import(Open(name), folder); break;
            case ["key", var file]: SetKey(file); break;
            case ["map", var name, var id, .. var sheets]: Map(MapOf(name), id, sheets); break;
            case ["titles", var name]: await ListTitles(MapOf(name)); break;
            case ["push", var name]: await Push(Open(name), MapOf(name)); break;
            case ["pull", var name]: await Pull(Open(name), MapOf(name)); break;
            case ["files", var bucket]: await ListFiles(bucket); break;
            case ["get", var bucket, var file]: output.Write(await Storage.GetFile(bucket, file)); break;
            case ["upload", var name, var bucket, var file]: await Upload(Open(name), bucket, file); break;
            default: throw new ArgumentException($"There is no command \"{string.Join(' ', arguments)}\"; try --help.");
        }
    }

    private ShippedConfig Open(string name) => new(Find(name), _dataFolder);

    private ConfigToSpreadSheetMap MapOf(string name) => Settings.GetOrAddMap(Find(name));

    private void List()
    {
        foreach (var type in ShippedConfig.All)
        {
            var (config, map) = (Open(type.Name), MapOf(type.Name));
            var exported = config.Export();
            output.WriteLine($"{type.Name} {map.SpreadSheetId}".TrimEnd());
            foreach (var field in config.Fields)
            {
                // The converter is asked first, so a field with its own layout is shown as such
                // whatever the export holds. A field that has neither a converter nor an exported
                // table is left to JSON.
                var form = ConversionUtil.HasCustomConverter(field) ? "own layout, import only"
                    : exported.ContainsKey(field.Name) ? "sheet" : "edited as JSON";
                // The map of the field exists because loading the settings gives each
                // configuration a map with all its present fields. TrimEnd removes the blank that
                // a field without a sheet would leave.
                output.WriteLine($"  {field.Name}: {form} {map.GetFieldMap(field.Name)!.SheetTitle}".TrimEnd());
            }
        }
    }

    private void Export(ShippedConfig config, string folder)
    {
        Directory.CreateDirectory(folder);
        var sheets = config.Export();
        foreach (var (field, rows) in sheets) CsvFiles.Write(Path.Combine(folder, $"{field}.csv"), rows);
        Report("Exported", sheets.Keys);
    }

    private void Import(ShippedConfig config, string folder)
    {
        var sheets = Directory.GetFiles(folder, "*.csv")
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), CsvFiles.Read);
        // A misspelt file name stops the import before anything is changed, instead of being
        // passed over.
        if (sheets.Keys.Except(config.Fields.Select(field => field.Name)).FirstOrDefault() is { } stray)
            throw new ArgumentException($"{stray}.csv is named after no field of the configuration.");

        Report("Changed", config.Import(sheets));
    }

    private void SetKey(string file)
    {
        // The full path is stored, so that the key is found when the tool is later started from
        // another folder. Setting it also reads the account from the file.
        Settings.GoogleCredentialsFile = Path.GetFullPath(file);
        // The account is empty if the file is missing, is not JSON or has no client_email. The
        // exception comes before Save, so the settings file keeps the former key.
        if (Settings.ServiceAccount == "") throw new ArgumentException($"{file} is not a service account's key.");

        Settings.Save(_settingsFile);
        output.WriteLine($"Share the spreadsheets with {Settings.ServiceAccount}.");
    }

    private void Map(ConfigToSpreadSheetMap map, string spreadSheetId, string[] sheets)
    {
        map.SpreadSheetId = spreadSheetId;
        foreach (var pair in sheets)
        {
            // Split only at the first equals sign, so a title may contain more of them: Prices=A=B
            // names the sheet A=B for the field Prices. One bad pair ends the command before Save,
            // and the good ones before it are not kept either.
            if (pair.Split('=', 2) is not [var field, var title] || map.GetFieldMap(field) is not { } fieldMap)
                throw new ArgumentException($"\"{pair}\" is not FIELD=SHEET for a field of {map.Name}.");
            fieldMap.SheetTitle = title;
        }

        Settings.Save(_settingsFile);
    }

    private async Task ListTitles(ConfigToSpreadSheetMap map)
    {
        var titles = await new GoogleSheetUtil(Account).GetSheetTitles(map.SpreadSheetId)
            ?? throw new IOException("The spreadsheet cannot be read.");
        foreach (var title in titles) output.WriteLine(title);
    }

    private async Task Push(ShippedConfig config, ConfigToSpreadSheetMap map)
    {
        // Counted from zero: row 0 is free, row 1 holds the paths, row 2 the types, and the data
        // begins at row 3.
        const int typesRow = 2;
        var (online, pushed) = (new GoogleSheetUtil(Account), new List<string>());
        foreach (var (field, rows) in config.Export())
        {
            // A field without a chosen sheet is passed over, and is missing from the report.
            if (map.GetFieldMap(field)!.SheetTitle is not { } title) continue;

            // An apostrophe keeps the spreadsheet from taking a text like 20.10 for a number.
            var types = rows[typesRow];
            foreach (var row in rows.Skip(typesRow + 1))
            {
                // A row may be shorter than the row of types but not longer, since both are read
                // with the same index. Empty cells stay empty, because an apostrophe would turn
                // them into texts.
                for (var column = 0; column < row.Count; column++)
                    if (types[column] == "string" && row[column] != "") row[column] = "'" + row[column];
            }

            // Cells that the new table does not reach would stay, and be read back as part of it.
            var old = await online.GetValues(map.SpreadSheetId, title)
                ?? throw new IOException($"{field} is not pushed.");
            // Blanks are written over all that the old table held beyond the new one. If the sheet
            // has 10 rows of 6 cells and the new table 7 rows of 4, three empty rows are added and
            // each row is filled up to 6 cells.
            var width = old.Concat(rows).Max(row => row.Count);
            rows.AddRange(old.Skip(rows.Count).Select(_ => new List<string>()).ToList());
            foreach (var row in rows) row.AddRange(Enumerable.Repeat("", width - row.Count));

            // Sheets are written one after the other, so a failure here leaves the earlier fields
            // pushed, and the report is not printed.
            if (!await online.UpdateSheet(map.SpreadSheetId, title, rows))
                throw new IOException($"{field} is not pushed.");
            pushed.Add(field);
        }

        Report("Pushed", pushed);
    }

    private async Task Pull(ShippedConfig config, ConfigToSpreadSheetMap map)
    {
        var (online, sheets) = (new GoogleSheetUtil(Account), new Dictionary<string, List<List<string>>>());
        foreach (var field in map.Fields.Where(field => field.SheetTitle is not null))
        {
            // All sheets are fetched before Import is called, so one that cannot be read leaves
            // the shipped file as it was.
            sheets[field.FieldName] = await online.GetValues(map.SpreadSheetId, field.SheetTitle!)
                ?? throw new IOException("Nothing is changed.");
        }

        Report("Changed", config.Import(sheets));
    }

    private async Task ListFiles(string bucket)
    {
        // Null asks for the first page, and as an answer it means that no page follows. The loop
        // therefore tests the token only after a request.
        string? token = null;
        do
        {
            (var names, token) = await Storage.ListFiles(bucket, PageSize, token);
            foreach (var name in names) output.WriteLine(name);
        }
        while (token is not null);
    }

    private async Task Upload(ShippedConfig config, string bucket, string file)
    {
        var path = new CdnConfiguration().GetFileRelativePath(ServerEnvironment.Prod, file);
        // Asked before the upload, so that a published file is not overwritten under a name that
        // games already know.
        if (await Storage.FileExists(bucket, path))
            throw new IOException($"{path} exists, and no game would fetch it again: choose a new name.");

        await Storage.UploadFile(bucket, path, config.ToCdnFile());
        Report("Uploaded", [path]);
        output.WriteLine($"Games fetch it once CdnFileName of the configuration is {file} in the remote settings.");
    }

    /// <summary>
    /// An empty list is reported as well, so an import without differences prints "Changed:
    /// nothing."
    /// </summary>
    private void Report(string deed, IReadOnlyCollection<string> names) =>
        output.WriteLine($"{deed}: {(names.Count == 0 ? "nothing" : string.Join(", ", names))}.");
}
