# Sourced by the scripts: finds or installs what this machine lacks, and builds.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# The game uses no culture's data, so the SDK need not look for ICU either.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

# Installs Debian packages, if this machine has apt and we may use it.
install_packages() {
  command -v apt-get >/dev/null || return 1

  local as_root=()
  if [ "$(id -u)" -ne 0 ]; then
    command -v sudo >/dev/null || return 1
    as_root=(sudo)
  fi

  # Where apt does not know a package, the caller's own sentence says more than apt's errors would.
  echo "Asking apt for $*" >&2
  "${as_root[@]}" apt-get update -qq >/dev/null 2>&1
  apt-get install --simulate "$@" >/dev/null 2>&1 &&
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "$@" >/dev/null
}

give_up() {
  echo "$1" >&2
  exit 1
}

has_dotnet() { dotnet --list-sdks 2>/dev/null | grep '^10\.' >/dev/null; }

has_library() { PATH="$PATH:/sbin" ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }

need_dotnet() {
  has_dotnet || { install_packages dotnet-sdk-10.0 && has_dotnet; } ||
    give_up "Grimhold needs the .NET 10 SDK: get it from https://dot.net and try again."
}

need_graphics() {
  [ "$(uname)" = Linux ] || return 0
  has_library 'libGL\.so' && has_library 'libEGL\.so' && has_library 'libX11\.so' && return 0

  install_packages libgl1 libegl1 libglx-mesa0 libegl-mesa0 libgl1-mesa-dri \
    libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 ||
    give_up "Grimhold needs OpenGL, EGL and the X11 libraries: install them with your package manager and try again."
}

need_virtual_screen() {
  command -v xvfb-run >/dev/null && command -v xauth >/dev/null && return 0

  install_packages xvfb xauth || give_up "A virtual screen is needed: install xvfb and try again."
}

# Builds a project, or all of them.
build() {
  announce_first_build
  run_sdk build "$@"
}

# Builds a program into artifacts/bin/NAME/ahead, as machine code that need not be compiled at every start.
# That takes a compiler from NuGet. Without it the program is built in the usual way, and starts more slowly.
build_ahead() {
  local publish=(publish "$1" -o "artifacts/bin/$2/ahead")
  announce_first_build
  (run_sdk "${publish[@]}" --use-current-runtime --no-self-contained -p:PublishReadyToRun=true) 2>/dev/null ||
    run_sdk "${publish[@]}"
}

announce_first_build() {
  [ -n "${GRIMHOLD_IS_BUILT-}" ] || [ -d artifacts/bin ] ||
    echo "The first build fetches its packages, which can take a minute." >&2
}

# Speaks only on failure. The projects form a chain, so further build processes cost more to start than they save.
run_sdk() {
  local output
  [ -z "${GRIMHOLD_IS_BUILT-}" ] || return 0
  output=$(dotnet "$@" -c Release -v quiet -m:1 2>&1) && return 0

  [[ $output != *NU1301* ]] || give_up "The build cannot reach NuGet to fetch its packages: go online and try again."
  give_up "$output"
}
